/*
 * Lets the question open by itself: DailyTriviaManager decides for the given screen, and Show
 * opens it marked as an automatic popup.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Trivia.Hud;

/// <summary>Opens the question of the day on the map.</summary>
public sealed class DailyTriviaModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly DailyTriviaManager _dailyTriviaManager = context.Resolve<DailyTriviaManager>();

    public override bool ShouldShow(ScreenType currentScreen) => _dailyTriviaManager.ShouldAutoShow(currentScreen);

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _dailyTriviaManager.Show(showStoreOnHide: false, autoPopup: true);
        // Reports success at once, without waiting for the question to be closed.
        successCallback(true);
        yield break;
    }
}
