using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Takes the player to a modal, switches touch gestures on again and completes a frame later.</summary>
public abstract class BaseCaptainTakeMeActionOpenModalAction : ISimpleAction
{
    public Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        OpenModal(context, actionParams, actionParams.GetShowMode());
        Gestures.Enabled = true;
        return Frames.Next();
    }

    protected abstract void OpenModal(IContext context, IReadOnlyDictionary<string, string>? actionParams, ShowMode showMode);
}
