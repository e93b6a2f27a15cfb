namespace Tilewind.Ui.Modals;

/// <summary>Holds modals back for named reasons, each for a limited time.</summary>
public interface IGenericModalsBlocker
{
    bool IsBlocked();

    bool IsBlockedBy(string source);

    /// <summary>The block ends by itself after the given time.</summary>
    void StartBlocking(string source, float fallbackSeconds);

    void StopBlocking(string source);
}
