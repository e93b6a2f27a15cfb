using Tilewind.App.Contexts;
using Tilewind.Meta.Locks;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.Social;

/// <summary>Says that teams are still to come.</summary>
public sealed partial class SocialManager : ISocialManager, IContextInitializable
{
    private const string SocialLockUid = "social";

    private ILockManager _lockManager = null!;
    private IModalsBuilder _modalsBuilder = null!;

    public bool IsSocialUnlocked => !_lockManager.IsLocked(SocialLockUid, LockItemType.Social);

    public void InitializeByContext(IContext context)
    {
        _lockManager = context.Resolve<ILockManager>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
    }

    public void ShowSocialModal(Action? onHide = null, bool fromTeamEvent = false)
    {
        var modal = _modalsBuilder.CreateModalView<ComingSoonModalController>(ModalsType.ComingSoon)!;
        modal.OnClose += ComeBack;
        modal.ShowModal(ShowMode.Delayed);

        void ComeBack()
        {
            modal.OnClose -= ComeBack;
            onHide?.Invoke();
        }
    }
}
