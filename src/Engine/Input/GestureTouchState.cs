namespace Engine.Input;

/// <summary>What a touch has turned out to be.</summary>
internal enum GestureTouchState
{
    Still,
    LongTap,
    Swipe,

    /// <summary>Belongs to a gesture of several fingers, and stays so until it is lifted.</summary>
    Pinch,
}
