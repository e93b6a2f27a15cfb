namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>What a <see cref="CompetitionEventLotteryInfo"/> asks the player's address for.</summary>
public enum ContactInfoType
{
    Lottery = 0,
    Rewards = 1,
}
