using FBConfig;
using Tilewind.App.Contexts;

namespace Tilewind.Meta.Hud;

/// <summary>Says which button a row of <see cref="HudAssetReferenceConfig"/> stands for, and whether it is wanted now.</summary>
/// <remarks>A feature adds its kind of reference with <see cref="HudRegistration.AddHudAssetReference"/>.</remarks>
public interface IGenericHudDrivenAssetReference
{
    /// <summary>The name of the button's template.</summary>
    string AssetName { get; set; }

    /// <summary>May change <see cref="AssetName"/> to the template of the event that leads now.</summary>
    bool ShouldBeInstantiated(IContext context);
}
