using Tilewind.Formats.Legacy.City;
using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Legacy.Commerce;

[Message]
public partial class FeaturedConfig : BuildingConfig
{
}
