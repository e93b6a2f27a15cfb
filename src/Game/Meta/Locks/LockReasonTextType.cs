namespace Tilewind.Meta.Locks;

/// <summary>The forms in which a lock is explained.</summary>
public enum LockReasonTextType
{
    Short = 0,
    Long = 1,

    /// <summary>A text that tells the player how to unlock the item.</summary>
    Action = 2,
}
