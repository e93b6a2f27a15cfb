namespace Engine.Input;

/// <summary>The gesture that a touch has been recognised as.</summary>
internal enum GestureTouchState
{
    Still,
    LongTap,
    Swipe,

    /// <summary>Belongs to a gesture of several fingers, and stays so until it is lifted.</summary>
    Pinch,
}
