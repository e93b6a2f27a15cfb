/*
 * Carries the outcome of an ad request as an immutable value.
 */
namespace Tilewind.Services.Ads;

public sealed record BaseAdsRequest(bool Success, string Description = "") : IAdsRequestResult;
