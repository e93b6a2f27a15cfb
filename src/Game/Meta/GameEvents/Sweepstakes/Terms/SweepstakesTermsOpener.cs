/*
 * Decides at each tap whether the terms open in the browser or as a modal. A configured address
 * wins over the one authored on the component; if both are empty, the built-in page is shown.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Meta.Flow;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Terms;

/// <summary>Opens the terms at the configured address or, without one, the page that comes with the game.</summary>
public sealed class SweepstakesTermsOpener : WebPageOpener
{
    private IModalsBuilder _modalsBuilder = null!;
    private IScreensManager _screensManager = null!;
    private IConfig _config = null!;

    /// <summary>
    /// A missing row, a row without a buffer and an empty address all fall back to the authored
    /// address.
    /// </summary>
    public override string URL =>
        _config.TryGetDefaultFromDictionary<SweepStakesGameEventConfig>() is { ByteBuffer: not null, TermsUrl.Length: > 0 } row
            ? row.TermsUrl
            : base.URL;

    public override void OpenWebPage()
    {
        // Must come before URL is read, because that needs _config.
        LazyInit();
        // Inside a modal the page opens at once; elsewhere it goes through the screens' flow.
        if (URL.Length > 0)
            base.OpenWebPage();
        else if (SceneObject.GetInParents<ModalsViewPresenter>() is null)
            _screensManager.RunThroughFlow(ShowTerms);
        else
            ShowTerms();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _screensManager = context.Resolve<IScreensManager>();
    }

    private void ShowTerms() => _modalsBuilder.ShowTutorial(new SweepstakesTermsModel(), ShowMode.Immediate);
}
