using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>The page that shows the player's share of a won round. It copies its numbers, as the event may be released.</summary>
public sealed class RoyaleEventWinModel : GenericTutorialModel
{
    public RoyaleEventWinModel(RoyaleEvent royaleEvent)
    {
        EventUid = royaleEvent.Uid;
        PrizePoolSize = royaleEvent.PrizePoolSize;
        LastRoundWinnersCount = Math.Max(1, royaleEvent.LastRoundWinnersCount);
        Share = royaleEvent.LastRoundShare;
    }

    public int PrizePoolSize { get; }

    /// <summary>The number of winners, including the player.</summary>
    public int LastRoundWinnersCount { get; }

    /// <summary>The coins that the player has won.</summary>
    public int Share { get; }

    public override string ConfigName => RoyaleEventWinConfig.Name;

    public override void OnSetupContent(SceneObject content) => content.Get<RoyaleEventWinContent>()?.Setup(this);
}
