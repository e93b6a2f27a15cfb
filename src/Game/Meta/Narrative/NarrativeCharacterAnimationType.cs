namespace Tilewind.Meta.Narrative;

/// <summary>What moves a speaker in and out.</summary>
public enum NarrativeCharacterAnimationType
{
    Tween = 0,
    Animator = 1,
}
