using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Trivia.Hud;

/// <summary>Opens the intro of the challenges on the map, once, after they have been unlocked.</summary>
public sealed class ChallengeTriviaIntroModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly ChallengeTriviaManager _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();

    public override bool ShouldShow(ScreenType currentScreen) => _challengeTriviaManager.ShouldAutoShowIntro(currentScreen);

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _challengeTriviaManager.Modals.AutoShowChallengeTriviaIntroModal();
        successCallback(true);
        yield break;
    }
}
