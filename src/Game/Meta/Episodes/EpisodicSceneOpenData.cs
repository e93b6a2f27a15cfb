using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Episodes;

/// <summary>From where the player came to a scene.</summary>
public readonly record struct EpisodicSceneOpenData(bool IsFromZazevovoziz, ScreenType FromScreen);
