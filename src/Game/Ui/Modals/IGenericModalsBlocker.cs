namespace Tilewind.Ui.Modals;

/// <summary>Blocks modals for named reasons, each for a limited time.</summary>
public interface IGenericModalsBlocker
{
    bool IsBlocked();

    bool IsBlockedBy(string source);

    /// <summary>Starts a block, which ends by itself after the given seconds.</summary>
    void StartBlocking(string source, float fallbackSeconds);

    void StopBlocking(string source);
}
