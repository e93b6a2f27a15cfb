using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Terms;

/// <summary>Opens the terms at the configured address or, without one, the page that comes with the game.</summary>
public sealed class SweepstakesTermsOpener : WebPageOpener
{
    private IModalsBuilder _modalsBuilder = null!;
    private IConfig _config = null!;

    public override string URL =>
        _config.TryGetDefaultFromDictionary<SweepStakesGameEventConfig>() is { ByteBuffer: not null, TermsUrl.Length: > 0 } row
            ? row.TermsUrl
            : base.URL;

    public override void OpenWebPage()
    {
        LazyInit();
        if (URL.Length > 0)
            base.OpenWebPage();
        else
            _modalsBuilder.ShowTutorial(new SweepstakesTermsModel(), ShowMode.Immediate);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
    }
}
