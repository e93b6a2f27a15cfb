using Tilewind.App.Messages;

namespace Tilewind.Services.Ads;

/// <summary>A banner can be shown.</summary>
[PooledMessage]
public sealed class BannerLoadedEvent : Message<BannerInfo>;
