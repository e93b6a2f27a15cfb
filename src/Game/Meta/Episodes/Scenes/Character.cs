namespace Tilewind.Meta.Episodes.Scenes;

/// <summary>The two guides.</summary>
public enum Character
{
    /// <summary>The tortoise.</summary>
    Zazaz = 0,

    /// <summary>The penguin.</summary>
    Deduri = 1,
}
