/*
 * Edits the player's wallet through debug transactions, so a balance changes by an earned amount
 * and is not overwritten. The currency controls that OnInit builds end in Earn, which makes one
 * tagged transaction and then calls RefreshAll to mark the player dirty, show the transactions and
 * update the earned counters. Infinite boosters and infinite lives bypass Earn and are changed on
 * the booster manager and the player.
 */
using Tilewind.Core.Extensions;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Wallet;

namespace Tilewind.DevTools.Debugging.Panels;

/// <summary>Changes currencies, lives and infinite boosters.</summary>
internal sealed class DebugWalletPanelController : DebugPanelController
{
    private readonly List<DebugAddSubItem> _earned = [];

    private Balance Balance => Resolve<IWalletManager>().Balance.GetBalance();

    protected override void OnInit(DebugRows rows)
    {
        AddCurrency(rows, "Coins", WalletCurrencies.RegularCurrency);
        AddCurrency(rows, "Lives", WalletCurrencies.LifeCurrency);

        rows.Heading("Any currency");
        DebugRows extra = rows.Line();
        UiInputField uid = extra.Input("Currency id");
        UiInputField amount = extra.Input("Amount");
        extra.Button("Add", () => Earn(uid.Text, amount.Number ?? 1));

        AddInfiniteBoosters(rows);
        rows.Heading("Remove");
        rows.Button("End infinite lives", EndInfiniteLives);
        rows.Button("Empty all currencies and boosters", ResetAllBoosters);
    }

    private void AddCurrency(DebugRows rows, string name, string uid)
    {
        rows.Heading(name);
        _earned.Add(new DebugAddSubItem(
            rows, "Earned", () => Balance.GetEarned(uid).ToCurrency(), onAdd: () => Earn(uid, 1), onSub: () => Earn(uid, -1)));
        UiInputField input = rows.Input($"{name} balance");
        input.FocusLost.Add(_ =>
        {
            // The typed number is a target, so only the difference is earned: with a balance of
            // 30, typing 100 earns 70 and typing 10 earns -20. Negative or non-numeric input is
            // ignored.
            if (input.Number is >= 0 and int balance)
                Earn(uid, balance - Balance.GetCurrencyDelta(uid));
        });
    }

    private void AddInfiniteBoosters(DebugRows rows)
    {
        rows.Heading("Infinite boosters");
        string[] uids =
            [InventoryBoosters.LineCrushBooster, InventoryBoosters.BombBooster, InventoryBoosters.LightningStrikeBooster];
        (string Uid, UiToggle Toggle)[] boosters = [.. uids.Select(uid => (uid, rows.Toggle(uid)))];
        rows.Command("Minutes", "Set infinite time", minutes =>
        {
            // The toggles are read when the command runs. A field without a number counts as 0
            // minutes.
            foreach ((string uid, _) in boosters.Where(static booster => booster.Toggle.IsOn))
                Resolve<IBoosterManager>().SetInfiniteBoosterTimePeriod(uid, minutes.Number ?? 0, allowNegative: true);
        });
    }

    private void Earn(string uid, long amount)
    {
        if (uid.Length == 0)
            return;

        Resolve<IWalletManager>().TransactionController
            .MakeTransaction(new Transaction().AddTag(TransactionTag.Debug).SetDebug(true).Earn(uid, amount));
        RefreshAll();
    }

    private void ResetAllBoosters()
    {
        // The keys are copied first, because Earn makes transactions inside the loop and a key
        // added to the dictionary would break a live enumeration.
        foreach (string uid in Balance.EarnedDictionary.Keys.ToArray())
        {
            if (Balance.GetCurrencyDelta(uid) is > 0 and long balance)
                Earn(uid, -balance);
        }

        Player.PlayerDO.Inventory?.Boosters?.Clear();
        Player.Inventory.InfiniteBoostersTimeStamps.Clear();
        Player.Inventory.UnequipAllAutoBoosters();
        EndInfiniteLives();
        // The boosters and lives above don't go through Earn, so this call marks the player dirty
        // even if no currency had a balance to remove.
        RefreshAll();
    }

    private void EndInfiniteLives()
    {
        if (Resolve<ILivesManager>().IsInfiniteLivesActive)
            Player.InfiniteLivesEndTimestamp = 0;
    }

    private void RefreshAll()
    {
        PlayerManager.MarkDirty(force: false);
        Resolve<IUIWalletManager>().VisualizeAllTransactionsWithTag(TransactionTag.Debug);
        _earned.ForEach(static row => row.Refresh());
    }
}
