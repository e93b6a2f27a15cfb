using Tilewind.App.Messages;

namespace Tilewind.Services.Ads;

/// <summary>Sent when a banner has failed to load.</summary>
[PooledMessage]
public sealed class BannerFailedToLoadEvent : Message<BannerInfo>;
