using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.App.Updates;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud.AutoPopups;

/// <summary>Tells the player of a newer version. It reports success only when an optional update has been answered.</summary>
public sealed class ForceUpdateModalPriorityHandler(IContext context) : ModalPriorityHandlerBase
{
    private readonly GameUpdateEvaluator _gameUpdateEvaluator = new(context);

    public override bool ShouldShow(ScreenType currentScreen) => _gameUpdateEvaluator.Evaluate();

    public override IEnumerator Show(Action<bool> successCallback)
    {
        _gameUpdateEvaluator.ShowUpdateDialog(() => successCallback(true));
        yield break;
    }
}
