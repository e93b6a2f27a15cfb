namespace Tilewind.Meta.Wallet;

/// <summary>Determines which wallet the amounts of a change belong to.</summary>
public interface IWalletTypesInspector
{
    /// <summary>The part of each wallet, and what belongs to none of them, or null.</summary>
    IReadOnlyDictionary<IWallet, Balance> SplitBalanceByWallets(Balance balance, out Balance? notForWalletBalance);

    /// <summary>Whether any currency belongs to that type of wallet. Every given currency must belong to some wallet.</summary>
    bool ContainsType(CurrencyDictionary currencyDictionary, WalletType walletType);
}
