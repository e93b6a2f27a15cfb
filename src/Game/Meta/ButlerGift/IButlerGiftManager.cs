namespace Tilewind.Meta.ButlerGift;

/// <summary>The boosters that the butler brings to the start of a level.</summary>
public partial interface IButlerGiftManager
{
    /// <summary>Whether the boosters come out of the butler's globe in this level.</summary>
    bool ShowGlobeIntro { get; }
}
