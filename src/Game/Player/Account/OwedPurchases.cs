using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player.Account;

/// <summary>Carries purchases over to a server copy that lacks them.</summary>
/// <remarks>
/// A copy may come from another device, or be older than the last purchase. What was bought here then goes into the copy's
/// history without a time, and is saved with it. It is owed until the running game has granted it and recorded the time.
/// </remarks>
internal static class OwedPurchases
{
    public static PBIAPRecord[] Of(PBPlayer player) => [.. player.IAPHistory?.Where(IsOwed) ?? []];

    public static void Carry(PBPlayer from, PBPlayer to)
    {
        // After a reset of the account, the copy is a new game. What was bought before has gone with the old one.
        double beginning = to.InstallDate > from.InstallDate ? to.InstallDate : 0;
        List<PBIAPRecord> history = to.IAPHistory ??= [];
        HashSet<string?> known = [null, .. history.Select(static purchase => purchase.TransactionId)];
        history.AddRange((from.IAPHistory ?? [])
            .Where(purchase => !known.Contains(purchase.TransactionId) && (IsOwed(purchase) || purchase.Timestamp >= beginning))
            .Select(static purchase => new PBIAPRecord { Uid = purchase.Uid, TransactionId = purchase.TransactionId })
            .ToArray());
    }

    private static bool IsOwed(PBIAPRecord purchase) => purchase is { TransactionId: not null, Timestamp: 0 };
}
