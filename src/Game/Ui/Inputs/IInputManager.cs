namespace Tilewind.Ui.Inputs;

/// <summary>Passes gestures to one processor, and locks the interface while any source holds a lock.</summary>
public interface IInputManager
{
    IInputProcessor? Processor { get; }

    void SetProcessor(IInputProcessor processor);

    void RemoveProcessor(IInputProcessor processor);

    void Lock();

    void Unlock();

    /// <summary>No control reacts until every source has released its lock. Gestures still arrive.</summary>
    void AddGlobalLock(object source);

    void ReleaseGlobalLock(object source);

    /// <summary>A lock that ends by itself, after 10 seconds at most.</summary>
    void AddAutoReleaseLock(object source, float durationSeconds);
}
