using Tilewind.Core.Components;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Marks the figures that a <c>SceneIntroCharactersActionNode</c> brings in.</summary>
public sealed class SceneIntroMarker : QzvComponent;
