namespace Tilewind.Services.Ads;

/// <summary>An advertisement at the edge of the screen.</summary>
public readonly record struct BannerInfo(int BannerId, float WidthPixels, float HeightPixels);
