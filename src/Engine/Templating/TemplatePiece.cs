using Engine.Scene;

namespace Engine.Templating;

/// <summary>What one feature adds to a template that several furnish.</summary>
internal readonly record struct TemplatePiece(int Order, Action<UiBuilder, SceneObject> Build);
