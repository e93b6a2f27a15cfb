namespace Tilewind.Meta.Locks;

/// <summary>The forms in which a lock is explained.</summary>
public enum LockReasonTextType
{
    Short = 0,
    Long = 1,

    /// <summary>Says what to do about it.</summary>
    Action = 2,
}
