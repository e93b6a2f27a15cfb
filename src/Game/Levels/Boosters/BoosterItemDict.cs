using Tilewind.Core.Containers;
using Tilewind.Match3.Model;

namespace Tilewind.Levels.Boosters;

/// <summary>The pictures of boosters.</summary>
public sealed class BoosterItemDict : SerializableDictionary<BoosterItem, Sprite>;
