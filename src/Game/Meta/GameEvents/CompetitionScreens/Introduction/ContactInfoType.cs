namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>The purposes for which a <see cref="CompetitionEventLotteryInfo"/> asks for the player's address.</summary>
public enum ContactInfoType
{
    Lottery = 0,
    Rewards = 1,
}
