namespace Tilewind.Formats.Tables.Values;

/// <summary>What a pack holds that is sold for coins.</summary>
public enum StorePackType
{
    Resource = 0,
    Booster = 1,
}
