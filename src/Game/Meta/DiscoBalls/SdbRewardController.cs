using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>Celebrates the win that fills the streak.</summary>
public sealed class SdbRewardController : BaseModalsController<ISdbRewardViewPresenter>
{
    private Action? _onHide;

    /// <param name="onHide">Runs once, after the modal has hidden.</param>
    public void Setup(Action? onHide) => _onHide = onHide;

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("GameEventAllJigsawsRevealed");

    protected override void OnPostHide()
    {
        base.OnPostHide();
        Action? onHide = _onHide;
        _onHide = null;
        onHide.SafeInvoke();
    }
}
