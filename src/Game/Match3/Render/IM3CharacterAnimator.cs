namespace Tilewind.Match3.Render;

/// <summary>The character above the board.</summary>
public interface IM3CharacterAnimator
{
    /// <summary>Plays an animation of the level's character. Does nothing in a level without one.</summary>
    void PlayAnimation(Match3CharacterAnim animation, bool loop);

    /// <summary>Sets the animation that the character returns to when nothing else plays.</summary>
    void SetCurrentIdleAnim(Match3CharacterAnim animation);

    /// <summary>Locks or unlocks the character's current animation.</summary>
    void Lock(bool isLocked);

    /// <summary>Pauses or resumes the character's animation.</summary>
    void Freeze(bool isFrozen);
}
