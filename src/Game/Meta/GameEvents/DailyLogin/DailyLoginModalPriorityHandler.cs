/*
 * Lets the popup queue open the calendar when the manager allows it. Opening marks it as shown,
 * which blocks another automatic opening until the screen or day changes.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents.DailyLogin;

/// <summary>Opens the login calendar while a day can be collected.</summary>
public sealed class DailyLoginModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly DailyLoginManager _dailyLoginManager = context.Resolve<DailyLoginManager>();

    public override bool ShouldShow(ScreenType currentScreen) => _dailyLoginManager.ShouldAutoShowDailyLoginModal;

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _dailyLoginManager.AutoShowDailyLoginModal();
        // Reports at once, without waiting for the player to close the calendar.
        successCallback(true);
        yield break;
    }
}
