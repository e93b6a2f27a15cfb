/*
 * Carries one dialog request from the caller to the modal's controller.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Narrative;

/// <summary>Identifies the dialog to show. Two requests for the same dialog are equal.</summary>
public sealed class DialogModalSetupParams(
    string dialogUid,
    Action? endCallback,
    DialogType dialogType,
    IReadOnlyDictionary<string, object>? specialParams) : ModalSetupParamsBase, IEquatable<DialogModalSetupParams>
{
    public string DialogUid { get; } = dialogUid;

    public Action? EndCallback { get; } = endCallback;

    public DialogType DialogType { get; } = dialogType;

    public IReadOnlyDictionary<string, object>? SpecialParams { get; } = specialParams;

    /// <summary>
    /// Requests that differ in callback, type or parameters are still equal if their uids match.
    /// GetHashCode uses the uid alone for the same reason, and the two must change together.
    /// </summary>
    public bool Equals(DialogModalSetupParams? other) => other is not null && other.DialogUid == DialogUid;

    public override bool Equals(object? obj) => Equals(obj as DialogModalSetupParams);

    public override int GetHashCode() => DialogUid.GetHashCode(StringComparison.Ordinal);
}
