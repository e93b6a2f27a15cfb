namespace Tilewind.Meta.Wallet;

/// <summary>The kinds of change that a transaction brings.</summary>
[Flags]
public enum TransactionType
{
    None = 0,
    Spend = 2,
    Earn = 4,
    Buy = 8,
}
