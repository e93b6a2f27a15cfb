/*
 * Connects the social modal to the bottom bar: the social manager decides whether the tab is
 * unlocked and shows or hides the modal, while the chat notifier marks the button.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Social;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Hud.BottomBar;

internal sealed class SocialTab(IContext context) : BottomBarTab(context)
{
    private readonly ISocialManager _socialManager = context.Resolve<ISocialManager>();

    public override BottomBarController.ButtonType Type => BottomBarController.ButtonType.Social;

    public override ModalsType Modal => ModalsType.Social;

    public override INotifierStatus Notifier => Notifications.GetChatNotifier();

    public override bool IsUnlocked => _socialManager.IsSocialUnlocked;

    public override LockItemIdentity Lock => new("social", LockItemType.Social);

    /// <summary>
    /// Reads the notifier's status at the moment of the tap, so the log tells what the badge stood
    /// at.
    /// </summary>
    public override void ReportTap() => ReportTap("social", notifierStatus: Notifier.GetStatus());

    public override void ShowModal() => _socialManager.ShowSocialModal();

    public override void HideModal() => _socialManager.HideSocialModal();
}
