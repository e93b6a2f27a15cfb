using Engine.Loop;
using Engine.Scene;

namespace Engine.Input;

/// <summary>The one control that takes the keyboard.</summary>
public static class UiFocus
{
    private static readonly ProcessValue<IFocused?> s_current = new(null);

    public static IFocused? Current => s_current.Value is { } focused && focused.IsAlive() ? focused : null;

    /// <summary>Gives the focus to a control, or to none.</summary>
    public static void Set(IFocused? wanted)
    {
        IFocused? before = Current;
        if (ReferenceEquals(before, wanted))
            return;

        s_current.Value = wanted;
        before?.OnFocusLost();
        if (ReferenceEquals(Current, wanted))
            wanted?.OnFocused();
    }

    /// <summary>Takes the focus from a control whose outside is touched.</summary>
    internal static void LeaveFor(SceneObject? touched)
    {
        if (Current is Component focused && touched?.Transform.IsWithin(focused.Transform) != true)
            Set(null);
    }
}
