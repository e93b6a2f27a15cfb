/*
 * Shows the settings modal in immediate mode through the shared modal helper, without reading any
 * parameters.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenSettingsModal : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) =>
        ActionModals.Show(context, ModalsType.SettingsModal, ShowMode.Immediate);
}
