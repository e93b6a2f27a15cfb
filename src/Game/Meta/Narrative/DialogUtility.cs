using System.Diagnostics.CodeAnalysis;
using FBConfig;

namespace Tilewind.Meta.Narrative;

public static class DialogUtility
{
    /// <summary>True when the table has that dialog, with at least one phrase.</summary>
    public static bool IsValid(
        [NotNullWhen(true)] IDictionary<string, NarrativeDialogConfig>? dialogs, [NotNullWhen(true)] string? dialogUid) =>
        dialogs is not null && !string.IsNullOrEmpty(dialogUid)
        && dialogs.TryGetValue(dialogUid, out NarrativeDialogConfig dialog) && dialog.DialogLength > 0;
}
