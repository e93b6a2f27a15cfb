namespace Tilewind.Services.Ads;

/// <summary>The parameters of a placement. Each service accepts one subclass.</summary>
public abstract record AdsPlacementParamsBase;
