using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Grants what the parameters name, presents it in the reward modal and completes when that closes.</summary>
/// <remarks>The wallet changes first. If the modal is withdrawn or has no view, the reward still flies to the counters.</remarks>
public sealed class IAMRewardViaPopup : ISimpleAction
{
    private const string HeaderTextLocKey = "{0}_REWARD_HEADER_TEXT";
    private const string TitleTextLocKey = "{0}_REWARD_TITLE_TEXT";

    public async Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (ActionRewards.TryGrant<int>(context, actionParams) is not { } amounts)
            return;

        ISet<string>? presented = await Present(context, amounts, actionParams.Find("loc"));
        context.Resolve<IUIWalletManager>().VisualizeAllTransactionsWithTag(TransactionTag.IAM, presented);
    }

    /// <summary>Returns the currencies that the modal has presented in its own way, which must not fly.</summary>
    private static async Task<ISet<string>?> Present(IContext context, Dictionary<string, int> amounts, string? loc)
    {
        var modalsBuilder = context.Resolve<IModalsBuilder>();
        if (modalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal) is not { } modal)
            return null;

        // The controller calls back for every showing, also for one that is never seen.
        var hidden = new TaskCompletionSource<ISet<string>>();
        modal.SetupInitialParams(
            amounts, TextId(HeaderTextLocKey, loc), TextId(TitleTextLocKey, loc), presented => hidden.TrySetResult(presented));
        modal.ShowModal(ShowMode.Immediate);
        return await hidden.Task;
    }

    private static string TextId(string format, string? loc) =>
        string.IsNullOrEmpty(loc) ? "" : string.Format(CultureInfo.InvariantCulture, format, loc.ToUpperInvariant());
}
