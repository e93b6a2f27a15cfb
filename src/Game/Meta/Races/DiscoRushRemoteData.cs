using Tilewind.Backend.Records.Events;

namespace Tilewind.Meta.Races;

/// <summary>The standings of a rush race, which is won by place alone.</summary>
public sealed class DiscoRushRemoteData : RaceRemoteData
{
    public DiscoRushRemoteData()
    {
    }

    public DiscoRushRemoteData(BCUserRaceData data)
        : base(data)
    {
    }

    public override bool UserWonEvent(RaceStage? stage) => IsOwnPlaceHasReward(stage);
}
