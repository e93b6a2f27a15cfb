using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save;

/// <summary>Running totals, from which the wallet works out its balances.</summary>
[Message]
public partial class PBWallet
{
    /// <summary>By currency, such as "regular" or "life".</summary>
    [Field(1), Pairs] public Dictionary<string, PBWalletCurrency?>? WalletCurrency { get; set; }

    /// <summary>By resource.</summary>
    [Field(2), Pairs] public Dictionary<string, PBWalletResource?>? WalletResource { get; set; }
}
