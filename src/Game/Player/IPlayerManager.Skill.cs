using FBConfig;
using Tilewind.Levels;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Model;

namespace Tilewind.Player;

public partial interface IPlayerManager
{
    /// <summary>How much easier or harder levels are for this player while the game means them to be won.</summary>
    float GetOnAimToWinSkillModifier();

    /// <summary>The same while the game means levels to be lost.</summary>
    float GetOnAimToLoseSkillModifier();

    void SetOnAimToWinSkillModifier(float value);

    void SetOnAimToLoseSkillModifier(float value);

    /// <summary>Learns from the end of a level; <paramref name="plus5MovesUsed"/> counts the purchases of more moves.</summary>
    void OnLevelEnded(ILevel level, LevelOutcome outcome, int movesLeft, int plus5MovesUsed, AssistParams assistParams);

    /// <summary>Notes a purchase, which makes the next levels easier.</summary>
    void RecordIap(IAPStoreMarketItemConfig item);
}
