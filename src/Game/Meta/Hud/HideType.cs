namespace Tilewind.Meta.Hud;

/// <summary>Why a side button gives up its slot.</summary>
public enum HideType
{
    /// <summary>Its hide animation has ended.</summary>
    Hide = 0,

    ForceHide = 1,

    /// <summary>Its object is being destroyed, so it is not parked.</summary>
    Destroy = 2,
}
