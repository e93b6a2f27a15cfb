namespace Tilewind.Services.Notifiers;

/// <summary>The count behind a badge.</summary>
public interface INotifierStatus
{
    /// <summary>Raised when one of the two counts changes.</summary>
    event Action? StatusUpdated;

    /// <summary>Returns the count. The badge is hidden below 1.</summary>
    int GetStatus();

    /// <summary>Returns how many rewards wait. From 1 on, the badge shows this number in its reward look.</summary>
    int GetRewardStatus();

    /// <summary>Stops following whatever the count is taken from.</summary>
    void ResetNotifiersActions();
}
