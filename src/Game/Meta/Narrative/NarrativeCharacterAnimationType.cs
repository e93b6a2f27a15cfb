namespace Tilewind.Meta.Narrative;

/// <summary>The ways to animate a speaker in and out.</summary>
public enum NarrativeCharacterAnimationType
{
    Tween = 0,
    Animator = 1,
}
