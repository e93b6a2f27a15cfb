using Tilewind.App.Messages;

namespace Tilewind.Services.Ads;

/// <summary>A banner can not be shown.</summary>
[PooledMessage]
public sealed class BannerFailedToLoadEvent : Message<BannerInfo>;
