namespace Tilewind.Meta.Narrative;

/// <summary>The side of a bubble on which its tip and name tag are.</summary>
public enum SpeechBubbleType
{
    LeftHandGeneric = 0,
    RightHandGeneric = 1,
}
