/*
 * A MonkeyTile under the BigMonkey speciality, with the same bananas and goal.
 */
using Tilewind.Match3.Model.Tiles.Kinds.Creatures;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

public sealed class BigMonkeyTile(TileSeed seed) : MonkeyTile(seed, TileSpeciality.BigMonkey);
