namespace Tilewind.Services.Ads.Fake;

/// <summary>The placement parameters of <see cref="FakeAdsService"/>.</summary>
public sealed record FakePlacementParams(string Currency) : AdsPlacementParamsBase;
