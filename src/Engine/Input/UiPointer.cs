using System.Numerics;
using Engine.Loop;
using Engine.Scene;
using Engine.Ui;

namespace Engine.Input;

/// <summary>Gives access to the pointer input of the UI.</summary>
public static class UiPointer
{
    private static readonly ProcessValue<bool> s_enabled = new(true);
    private static readonly ProcessValue<float> s_dragThreshold = new(10f);

    /// <summary>False locks the interface; gestures still arrive. Fingers that are down are let go without a click.</summary>
    public static bool Enabled
    {
        get => s_enabled.Value;
        set
        {
            if (s_enabled.Value == value)
                return;

            s_enabled.Value = value;
            if (!value)
                InputQueue.Current.Pointers.CancelAll();
        }
    }

    /// <summary>How many pixels a finger may wander before its press becomes a drag.</summary>
    public static float DragThreshold
    {
        get => s_dragThreshold.Value;
        set => s_dragThreshold.Value = value;
    }

    /// <summary>How many fingers are down.</summary>
    public static int PressCount => InputQueue.Current.Pointers.PressCount;

    /// <summary>Returns the touchable graphics under a screen point, topmost first.</summary>
    public static IReadOnlyList<UiGraphic> HitsAt(Vector2 screenPoint)
    {
        var hits = new List<UiGraphic>();
        GameLoop.Current.DrawList.HitTest(screenPoint, hits);
        return hits;
    }

    /// <summary>Hands a click on to another object, as if the pointer had clicked there.</summary>
    public static void Click(SceneObject target, PointerEvent e) =>
        UiCalls.Send<IClicked>(target, e, static (listener, e) => listener.OnClicked(e));
}
