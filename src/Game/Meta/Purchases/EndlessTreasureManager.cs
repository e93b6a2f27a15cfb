/*
 * Answers as if no endless treasure existed: none can be shown or completed, Reset changes
 * nothing, and ShowModal only logs an error.
 */
using Tilewind.App.Logging;

namespace Tilewind.Meta.Purchases;

/// <summary>Knows no endless treasure.</summary>
public sealed class EndlessTreasureManager
{
    public bool CanBeShown(string endlessTreasureUid) => false;

    public bool IsCompleted(string endlessTreasureUid) => false;

    public string GetLastClaimed(string endlessTreasureUid) => "";

    public void Reset(string endlessTreasureUid)
    {
    }

    public void ShowModal(string endlessTreasureUid) =>
        QzvDebug.LogError(LogCat.Iap, $"Couldn't find treasure id of {endlessTreasureUid} in config");
}
