namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Explains wild cards to a player who has none. Its use button stays disabled.</summary>
public sealed class WildCardModalController : WildCardModalControllerBase<IWildCardModalViewPresenter>;
