namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>What the height of a lesson's bubble counts from: the middle of the screen, or one of the level's panels.</summary>
public enum SpeechBubbleAnchor
{
    Center = 0,
    Top = 1,
    Bottom = 2,
}
