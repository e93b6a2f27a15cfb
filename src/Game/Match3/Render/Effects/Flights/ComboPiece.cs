using System.Numerics;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Effects.Flights;

/// <summary>One of two boosters that spin about each other.</summary>
/// <param name="Position">Where it begins, in world space.</param>
/// <param name="Scale">Its scale in world space.</param>
public readonly record struct ComboPiece(TileSpeciality Speciality, Vector3 Position, Vector3 Scale);
