namespace Tilewind.Debug;

/// <summary>Connects the game to the debug tools. Nothing in a published build sets them.</summary>
internal static class DebugHooks
{
    private static readonly ProcessValue<IDebugTools?> s_tools = new(null);

    /// <summary>Null unless the program was started with the tools. Set it before the first scene is built.</summary>
    public static IDebugTools? Tools
    {
        get => s_tools.Value;
        set => s_tools.Value = value;
    }
}
