using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>Opens the intro of the win streak on the map, once, after the streak has been unlocked.</summary>
public sealed class SdbIntroModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly SdbManager _sdbManager = context.Resolve<SdbManager>();

    public override bool ShouldShow(ScreenType currentScreen) => _sdbManager.ShouldAutoShowIntro(currentScreen);

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _sdbManager.AutoShowIntroModal();
        successCallback(true);
        yield break;
    }
}
