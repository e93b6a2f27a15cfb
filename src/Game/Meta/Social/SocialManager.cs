using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Messages;

namespace Tilewind.Meta.Social;

/// <summary>Says that teams are still to come.</summary>
public sealed class SocialManager : ISocialManager, IContextInitializable
{
    private IModalsBuilder _modalsBuilder = null!;

    /// <summary>Nobody is led to teams before there are any.</summary>
    public bool IsSocialUnlocked => false;

    public void InitializeByContext(IContext context) => _modalsBuilder = context.Resolve<IModalsBuilder>();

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

    public void HideSocialModal()
    {
        // The notice covers the bottom bar and is closed by its own button.
    }

    public bool IsTeamMate(string? uid) => false;
}
