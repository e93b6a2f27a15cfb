/*
 * Combines the team form with a button that carries the price of a new team. Setup has to supply
 * the handlers before the page is shown, because OnShow passes them to the form. A tap lets the
 * form check itself and sends its data to CreateTeamRequestHandler.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.Browsing;

/// <summary>The tab on which the player founds a team.</summary>
public sealed class CreateTeamView : NoTeamBaseTabView
{
    [Authored]
    private TeamDataView _teamDataView = null!;

    [Authored]
    private UIPriceComponent _createTeamPriceComponent = null!;

    [Authored]
    private UiButton _createTeamButton = null!;

    private MembershipHandlers _handlers = null!;

    internal static CreateTeamView Build(UiBuilder ui, SceneObject page) => page.Add<CreateTeamView>(view =>
    {
        view._teamDataView = TeamDataView.Build(ui, page);
        view._createTeamButton = ui.Button(page, "Found", "", new(620, 150), new(0, -590));
        SceneObject button = view._createTeamButton.SceneObject;
        ui.Label(button, "Caption", "TEAM_CREATE", TextStyle.Green with { Size = 64 }, new(300, 110), new(-120, 10));
        view._createTeamPriceComponent = ui.Price(button, "Price", new(230, 100), 60, new(160, 10));
    });

    internal void Setup(MembershipHandlers handlers) => _handlers = handlers;

    protected override void InitWithContextInternal(IContext context)
    {
        _createTeamPriceComponent.Init(context);
        _createTeamButton.ReplaceOnClick(CreateTeamButtonHandler);
    }

    protected override void OnShow()
    {
        // Null clears the form, so earlier input is gone each time the tab is shown. The price is
        // also read anew then.
        _teamDataView.SetFields(null, _handlers);
        _createTeamPriceComponent.SetupPrice(Context!.Resolve<ISocialManager>().CreateTeamPrice);
    }

    private void CreateTeamButtonHandler()
    {
        // Null means that the form refused the name and has already told the player, so no request
        // is made.
        if (_teamDataView.TryValidate() is { } data)
            _handlers.CreateTeamRequestHandler(data);
    }
}
