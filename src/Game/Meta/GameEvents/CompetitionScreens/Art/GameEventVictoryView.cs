using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

/// <summary>An event's own picture on the page that celebrates a win.</summary>
public sealed class GameEventVictoryView : QzvComponent
{
    private const float HideSeconds = 0.18f;

    public void Show()
    {
        Transform.StopTweens();
        Transform.LocalScale = Vector3.One;
        SceneObject.SetActive(true);
    }

    public void StartHiding() => Transform.ScaleTo(0, HideSeconds).WithEase(Ease.InBack).WhenDone(Hide);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>Takes on the league of a competition; the first league if the competition has no saved state.</summary>
    public void Apply(GameEventBase? gameEvent)
    {
        if (gameEvent is CompetitionGameEvent { Leaderboard: var leaderboard })
            SceneObject.Get<ILeagueViewApplier>()?.Apply(leaderboard.IsInitialized ? leaderboard.CurrentLeague : League.Silver);
    }
}
