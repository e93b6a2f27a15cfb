using Tilewind.Core.Components;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Marks a rectangle on which an <c>IntroEffectActionNode</c> plays its particles.</summary>
public sealed class IntroVfxMarker : QzvComponent;
