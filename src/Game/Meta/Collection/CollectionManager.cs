namespace Tilewind.Meta.Collection;

/// <summary>The player's collection of cards.</summary>
public sealed class CollectionManager
{
    public const int DefaultTokensPerWildCard = 200;

    private static readonly ProcessValue<int> s_tokensPerWildCard = new(DefaultTokensPerWildCard);

    /// <summary>So many tokens make a card that stands for any other.</summary>
    public static int TokensPerWildCard
    {
        get => s_tokensPerWildCard.Value;
        set => s_tokensPerWildCard.Value = value;
    }
}
