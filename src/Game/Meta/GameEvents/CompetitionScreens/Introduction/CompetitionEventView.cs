/*
 * Dresses the modal with an event's background and its league-dependent composition; Init must run
 * before Refresh, because it supplies the resource manager to both this view and the composition.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Ui.Effects;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>An event's background and figure.</summary>
public sealed class CompetitionEventView : QzvComponent
{
    [Authored]
    internal UiImage _backgroundImage = null!;

    [Authored]
    internal GameEventReplaceableGo _composition = null!;

    private IGameEventResourceManager _resourceManager = null!;

    public void Init(IContext context)
    {
        _resourceManager = context.Resolve<IGameEventResourceManager>();
        _composition.Init(_resourceManager);
    }

    public void Refresh(CompetitionEventViewModel viewModel)
    {
        string uid = viewModel.GameEventUid;
        _resourceManager.ShowSprite(uid, GameEventResKeys.MainBackgroundImage, "MainBackgroundImage", _backgroundImage);
        // Outside the league layout the player's league is ignored and the Silver composition
        // stands in for it.
        bool showsLeague = viewModel.ViewMode == CompetitionEventViewMode.League;
        _composition.ShowComposition(uid, showsLeague ? viewModel.League : League.Silver);
    }
}
