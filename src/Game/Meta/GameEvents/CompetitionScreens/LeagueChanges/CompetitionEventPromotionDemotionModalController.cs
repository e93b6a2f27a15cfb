using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.LeagueChanges;

/// <summary>Announces the league that the player moves to.</summary>
public sealed class CompetitionEventPromotionDemotionModalController
    : BaseModalsController<ICompetitionEventPromotionDemotionViewPresenter>
{
    private IGameEventResourceManager _resourceManager = null!;
    private LeagueChange _change = null!;
    private Action? _closeCallback;

    /// <summary>Call it between the event's claim and its release, while it still names the league that was played.</summary>
    public void Setup(LeagueChangeMessageType change, GameEventBase? gameEvent, Action? closeCallback) =>
        (_change, _closeCallback) = (LeagueChange.Of(change, gameEvent, _resourceManager), closeCallback);

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _resourceManager = context.Resolve<IGameEventResourceManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        View!.Setup(_change);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Action? callback = _closeCallback;
        _closeCallback = null;
        callback.SafeInvoke();
    }
}
