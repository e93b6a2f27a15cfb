namespace Tilewind.Services.Notifiers;

/// <summary>A count and a reward count that report every change of what a badge shows.</summary>
public class BaseNotifier : INotifier
{
    public const int NoReward = -1;

    private (int Status, int RewardStatus) _reported;
    private int _rewardStatus;
    private bool _hidden;

    public event Action? StatusUpdated;

    /// <summary>The count, also while it is hidden.</summary>
    protected int InternalStatus { get; private set; }

    public int GetStatus() => _hidden ? 0 : InternalStatus;

    public int GetRewardStatus() => _rewardStatus;

    public void SetNotifier(int status, int reward)
    {
        _rewardStatus = reward;
        InternalStatus = status;
        CheckForStatusUpdate();
    }

    /// <summary>Shows that one thing waits, or nothing.</summary>
    /// <param name="rewards">How many rewards it holds, or <see cref="NoReward"/>. Null if nothing waits.</param>
    public void ShowWaiting(int? rewards) => SetNotifier(rewards is null ? 0 : 1, rewards ?? 0);

    public void IncrementNotifier() => SetNotifier(InternalStatus + 1, _rewardStatus);

    public void DecrementNotifier()
    {
        if (InternalStatus > 0)
            SetNotifier(InternalStatus - 1, _rewardStatus);
    }

    public virtual void ResetNotifier() => SetNotifier(0, 0);

    /// <summary>While hidden, the notifier goes on counting and shows 0.</summary>
    public void Hide(bool hidden)
    {
        _hidden = hidden;
        CheckForStatusUpdate();
    }

    public void CheckForStatusUpdate()
    {
        if ((GetStatus(), GetRewardStatus()) != _reported)
            UpdateStatus(GetStatus());
    }

    /// <summary>Removes the notifier's message listeners.</summary>
    public virtual void DeInit()
    {
    }

    public virtual void ResetNotifiersActions()
    {
    }

    protected virtual void UpdateStatus(int status)
    {
        _reported = (status, GetRewardStatus());
        StatusUpdated?.Invoke();
    }
}
