using Tilewind.App.Contexts;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.DiscoBalls;

/// <summary>The intro of the win-streak booster, with the player's progress.</summary>
/// <param name="closeCallback">Runs at the first hide only, with true if the primary button was pressed.</param>
public class SdbIntroModel(Action<bool>? closeCallback) : GenericInfoModel, IContextInitializable
{
    private SdbManager _sdbManager = null!;
    private Action<bool>? _closeCallback = closeCallback;
    private bool _okayButtonClicked;

    public override string ConfigName => SdbIntroConfig.Name;

    public override string Name => nameof(SdbIntroModel);

    public virtual void InitializeByContext(IContext context) => _sdbManager = context.Resolve<SdbManager>();

    public override void OnShow() => _okayButtonClicked = false;

    public override void PrimaryButtonHandler() => _okayButtonClicked = true;

    public override void InfoButtonHandler() => _sdbManager.ShowTutorialModal(TutorialModalHiddenHandler);

    public override void OnHide()
    {
        Action<bool>? callback = _closeCallback;
        _closeCallback = null;
        callback?.Invoke(_okayButtonClicked);
        _okayButtonClicked = false;
    }
}
