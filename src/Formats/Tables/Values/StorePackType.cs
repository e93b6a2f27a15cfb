namespace Tilewind.Formats.Tables.Values;

/// <summary>The contents of a pack that is sold for coins.</summary>
public enum StorePackType
{
    Resource = 0,
    Booster = 1,
}
