using Tilewind.App.Messages;

namespace Tilewind.Services.Ads;

/// <summary>Sent when a banner is ready to be shown.</summary>
[PooledMessage]
public sealed class BannerLoadedEvent : Message<BannerInfo>;
