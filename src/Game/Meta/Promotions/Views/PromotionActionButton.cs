using Tilewind.App.Contexts;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Views;

/// <summary>A button of a promotion that runs named actions, one after the other.</summary>
public sealed class PromotionActionButton : PromotionComponent
{
    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal bool _closeOnInteraction = true;

    [Authored]
    internal PromotionAction[] _actions = [];

    private SimpleActionController _simpleActionController = null!;

    protected override void InitWithContextInternal(IContext context)
    {
        _button.ReplaceOnClick(() => RunActionsAsync().Forget());
        _simpleActionController = context.Resolve<SimpleActionController>();
    }

    /// <summary>Usually outlives the modal, so it touches nothing of the view.</summary>
    private async Task RunActionsAsync()
    {
        if (_closeOnInteraction)
            TriggerCloseCallback();

        foreach (PromotionAction action in _actions)
            await _simpleActionController.ExecuteActionAsync(action.ActionUid, action.ActionParams);
    }
}
