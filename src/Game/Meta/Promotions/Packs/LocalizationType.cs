namespace Tilewind.Meta.Promotions.Packs;

/// <summary>How a <see cref="CurrenciesLocalizer"/> writes its number.</summary>
public enum LocalizationType
{
    Number = 0,

    /// <summary>As minutes of endless lives.</summary>
    Time = 1,

    /// <summary>As a count of items.</summary>
    NumberX = 2,

    /// <summary>As a count of each of several items.</summary>
    NumberXEach = 3,
}
