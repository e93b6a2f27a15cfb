using System.Collections;

namespace Tilewind.Content.Images;

/// <summary>One load, shared by all receivers that wait for the same content.</summary>
public abstract class ContentTask
{
    private readonly List<IContentResultReciever> _cachingResultReceivers = [];
    private Action<string>? _errorHandler;

    /// <summary>Whether the load was abandoned because no receiver needs the result.</summary>
    public bool IsAborted { get; private set; }

    /// <summary>Identifies the content. Tasks with equal identifiers load the same thing.</summary>
    public abstract object Identifier { get; }

    protected List<IContentResultReciever> ResultReceivers { get; } = [];

    public void Abort() => IsAborted = true;

    public void CancelAbort() => IsAborted = false;

    public void AddReceiver(IContentResultReciever receiver) => ResultReceivers.Add(receiver);

    /// <summary>Adds a receiver that only caches the result. A task with no other receivers is aborted.</summary>
    public void AddCachingReceiver(IContentResultReciever receiver)
    {
        if (!_cachingResultReceivers.Contains(receiver))
            _cachingResultReceivers.Add(receiver);

        ResultReceivers.Add(receiver);
    }

    public void RemoveReceiver(IContentResultReciever receiver)
    {
        _cachingResultReceivers.Remove(receiver);
        ResultReceivers.Remove(receiver);
        if (ResultReceivers.TrueForAll(_cachingResultReceivers.Contains))
            Abort();
    }

    /// <summary>Does the work, a step each frame.</summary>
    public virtual IEnumerator Tick()
    {
        yield return null;
    }

    /// <summary>Adds a handler that receives the name of the error. Each receiver that shares the task may add one.</summary>
    public void AddErrorHandler(Action<string> errorHandler) => _errorHandler += errorHandler;

    public void RemoveErrorHandler(Action<string> errorHandler) => _errorHandler -= errorHandler;

    public void ReportError(DownloadSpriteTask.ErrorCodes code) => _errorHandler?.Invoke(code.ToString());

    public override bool Equals(object? obj) => obj is ContentTask other && Equals(Identifier, other.Identifier);

    public override int GetHashCode() => Identifier.GetHashCode();

    protected void Deliver(IContentResult result)
    {
        // Iterate over a copy, because a receiver may remove itself.
        foreach (IContentResultReciever receiver in ResultReceivers.ToArray())
            receiver.ReceiveResult(result);
    }
}
