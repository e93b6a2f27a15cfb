namespace Tilewind.Match3.Render;

/// <summary>The character beside the board.</summary>
public interface IM3CharacterAnimator
{
    /// <summary>Plays an animation of the level's character. Does nothing in a level without one.</summary>
    void PlayAnimation(Match3CharacterAnim animation, bool loop);

    /// <summary>What the character returns to when nothing else plays.</summary>
    void SetCurrentIdleAnim(Match3CharacterAnim animation);

    /// <summary>Keeps the character at what it plays, or frees it.</summary>
    void Lock(bool isLocked);

    /// <summary>Stops the character in its movement, or lets it go on.</summary>
    void Freeze(bool isFrozen);
}
