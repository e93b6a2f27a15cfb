using FBConfig;
using Tilewind.Config;

namespace Tilewind.Levels.OutOfMoves;

// Which offer applies: every purchase of an attempt leads to the next one, and every attempt may bring more moves.
public sealed partial class OutOfMovesController
{
    public const int DefaultMovesOffered = 5;

    private const string OfferUid = "turns_plus_5";

    private static readonly IReadOnlySet<Type> s_requiredConfigs = new HashSet<Type> { typeof(OfferConfig) };

    private int _movesOffered = DefaultMovesOffered;
    private OfferConfig _offerConfig;

    /// <summary>How often moves were bought in this attempt.</summary>
    private int _purchasePlus5Counter;

    private void SetupOfferConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        // The player pays what the open modal shows; it reads the offers anew when it opens again.
        if (updatedConfigs is not null && (IsVisible() || !updatedConfigs.Overlaps(s_requiredConfigs)))
            return;

        _offerConfig = FindOffer(config);
        _movesOffered = _level is null ? DefaultMovesOffered : EscalatingMovesSetup(_level.GetNumPlayed());
    }

    /// <summary>Whoever has bought all offers can have the last one again.</summary>
    private OfferConfig FindOffer(IConfig config)
    {
        OfferConfig offer = default;
        for (int purchase = _purchasePlus5Counter + 1; purchase > 1 && offer.IsNull(); purchase--)
            offer = config.GetFromDictionary<OfferConfig>($"{OfferUid}_{purchase}");

        return offer.IsNull() ? config.GetFromDictionary<OfferConfig>(OfferUid) : offer;
    }

    /// <summary>The moves for that number of attempts, else for the closest lower number, else for the lowest.</summary>
    private int EscalatingMovesSetup(int numOfTimesPlayed)
    {
        if (_offerConfig.EscalatingMovesFbLength == 0)
            return DefaultMovesOffered;

        DictIntInt? best = null;
        for (int i = 0; i < _offerConfig.EscalatingMovesFbLength; i++)
        {
            if (_offerConfig.EscalatingMovesFb(i) is { } entry && IsCloser(entry.Key, best?.Key, numOfTimesPlayed))
                best = entry;
        }

        return best?.Value ?? 0;
    }

    private static bool IsCloser(int key, int? best, int played)
    {
        if (best is not { } other)
            return true;

        if (key <= played)
            return other > played || key > other;

        return other > played && key < other;
    }
}
