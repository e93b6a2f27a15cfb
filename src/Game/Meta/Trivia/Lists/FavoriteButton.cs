namespace Tilewind.Meta.Trivia.Lists;

/// <summary>The buttons on the row of a favourite or suggested player.</summary>
public enum FavoriteButton
{
    Add,
    Remove,

    /// <summary>Never suggests the player again.</summary>
    Discard,
}
