using System.Text.Json;
using System.Text.Json.Serialization;
using FBConfig;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Reads a point on the globe that is written as a latitude and a longitude, and gives the camera's angles.</summary>
/// <remarks>The camera's yaw grows westwards and its pitch southwards.</remarks>
internal sealed class GlobePointConverter : JsonConverter<Point3T>
{
    public override Point3T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        Place place = JsonSerializer.Deserialize<Place>(ref reader, options)!;
        return new Point3T { X = -place.Longitude, Y = -place.Latitude };
    }

    public override void Write(Utf8JsonWriter writer, Point3T value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new Place { Latitude = -value.Y, Longitude = -value.X }, options);

    private sealed class Place
    {
        public required float Latitude { get; init; }

        public required float Longitude { get; init; }
    }
}
