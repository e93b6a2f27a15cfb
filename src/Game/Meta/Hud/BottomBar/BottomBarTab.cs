using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Meta.Locks;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>A tab of the bottom bar that opens one of the main modals. It speaks to the feature behind the modal.</summary>
internal abstract class BottomBarTab(IContext context)
{
    public abstract BottomBarController.ButtonType Type { get; }

    public abstract ModalsType Modal { get; }

    public abstract INotifierStatus Notifier { get; }

    public virtual bool IsUnlocked => true;

    /// <summary>The lock whose level a locked tab names.</summary>
    public virtual LockItemIdentity Lock => default;

    protected GameNotificationManager Notifications { get; } = context.Resolve<GameNotificationManager>();

    protected IModalsBuilder ModalsBuilder { get; } = context.Resolve<IModalsBuilder>();

    /// <summary>Plays the sound of a tap and reports it, before any modal closes.</summary>
    public virtual void ReportTap()
    {
    }

    public abstract void ShowModal();

    public abstract void HideModal();

    protected static void ReportTap(string family, string item = "", int notifierStatus = 0)
    {
        AudioProxy.PlaySound("GenericButtonTap");
        HudTaps.Log(family, item, notifierStatus);
    }
}
