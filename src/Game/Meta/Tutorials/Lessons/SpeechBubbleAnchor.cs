namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>
/// The reference for the height of a tutorial's bubble: the centre of the screen, or one of the level's panels.
/// </summary>
public enum SpeechBubbleAnchor
{
    Center = 0,
    Top = 1,
    Bottom = 2,
}
