namespace Tilewind.Formats.Messages.Save.Events;

/// <summary>Which rewards of a milestone were taken.</summary>
[Flags]
public enum MilestoneRewardState
{
    NotClaimed = 0,
    ClaimedRegular = 1,
    ClaimedSpecial = 2,
    CanClaimSpecial = 4,
}
