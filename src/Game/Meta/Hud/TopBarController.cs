namespace Tilewind.Meta.Hud;

/// <summary>The counters and buttons above a map.</summary>
public static partial class TopBarController
{
    [Flags]
    public enum Widgets
    {
        None = 0,
        Lives = 1,
        Stars = 2,
        Coins = 4,
    }
}
