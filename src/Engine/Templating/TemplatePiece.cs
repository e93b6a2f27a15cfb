using Engine.Scene;

namespace Engine.Templating;

/// <summary>One feature's contribution to a template that several features fill.</summary>
internal readonly record struct TemplatePiece(int Order, Action<UiBuilder, SceneObject> Build);
