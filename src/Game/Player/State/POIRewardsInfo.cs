/*
 * Keeps two counters each for likes and shares in the player's record: a total that only rises
 * here, and a limit counter that can be left out of a registration and reset. Nothing here
 * compares them with a limit or checks the cooldown timestamps, so that decision belongs to the
 * caller.
 */
using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player.State;

/// <summary>Counts likes and shares of sights, and the rewards for them.</summary>
public sealed class POIRewardsInfo
{
    private readonly PBPlayer _player;

    public POIRewardsInfo(PBPlayer player)
    {
        _player = player;
        player.POIRewardsData ??= new PBPOIRewardsData();
    }

    public int LikesTotalCount => Data.LikesTotalCount;

    public int LikesLimitCounter => Data.LikesLimitCounter;

    public int SharesTotalCount => Data.SharesTotalCount;

    public int SharesLimitCounter => Data.SharesLimitCounter;

    public long LikesCooldownEndTimestamp
    {
        get => Data.LikesCooldownEndTimestamp;
        set => Data.LikesCooldownEndTimestamp = value;
    }

    public long SharesCooldownEndTimestamp
    {
        get => Data.SharesCooldownEndTimestamp;
        set => Data.SharesCooldownEndTimestamp = value;
    }

    /// <summary>
    /// Looked up through the player at each access, so that a replaced object is followed and a
    /// null one is created anew.
    /// </summary>
    private PBPOIRewardsData Data => _player.POIRewardsData ??= new PBPOIRewardsData();

    /// <summary>
    /// After two likes, of which one has incrementCounter false, the total has risen by 2 and the
    /// limit counter by 1.
    /// </summary>
    public void RegisterPOILike(bool incrementCounter)
    {
        Data.LikesTotalCount++;
        if (incrementCounter)
            Data.LikesLimitCounter++;
    }

    public void RegisterPOILikeRewardReceived() => Data.LikesRewardsReceivedCount++;

    public void ResetPOILikesLimitCounter() => Data.LikesLimitCounter = 0;

    public void RegisterPOIShare(bool incrementCounter)
    {
        Data.SharesTotalCount++;
        if (incrementCounter)
            Data.SharesLimitCounter++;
    }

    public void RegisterPOIShareRewardReceived() => Data.SharesRewardsReceivedCount++;

    public void ResetPOIShareLimitCounter() => Data.SharesLimitCounter = 0;
}
