using Tilewind.Core.Pools;

namespace Tilewind.Match3.Render.Board;

/// <summary>A piece of an outline and the pool that it goes back to.</summary>
internal readonly record struct EdgeSubTypeRenderer(SceneObject SceneObjectReference, GoPool PoolReference);
