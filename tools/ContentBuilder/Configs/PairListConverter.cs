/*
 * Reads a JSON object into a list of pairs, each property becoming one pair in the order of the
 * text. The serializer asks CanConvert for each type, and CreateConverter then closes the nested
 * Converter over the type of the pair. It only reads; writing throws.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Lets people write a list of keys and values as an object: { "bomb": 3 }.</summary>
public sealed class PairListConverter : JsonConverterFactory
{
    /// <summary>
    /// The pair must have exactly two public properties, Key and then Value. With a third one or
    /// another order the list is left to the serializer's other converters.
    /// </summary>
    public override bool CanConvert(Type typeToConvert) =>
        typeToConvert.IsGenericType
        && typeToConvert.GetGenericTypeDefinition() == typeof(List<>)
        && typeToConvert.GetGenericArguments()[0].GetProperties() is [{ Name: "Key" }, { Name: "Value" }];

    public override JsonConverter CreateConverter(Type typeToConvert, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(Converter<>).MakeGenericType(typeToConvert.GetGenericArguments()))!;

    private sealed class Converter<TPair> : JsonConverter<List<TPair>>
        where TPair : new()
    {
        private static readonly PropertyInfo s_key = typeof(TPair).GetProperty("Key")!;
        private static readonly PropertyInfo s_value = typeof(TPair).GetProperty("Value")!;

        public override List<TPair> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject)
                throw new JsonException("Pairs are written as an object: { \"key\": value }");

            var pairs = new List<TPair>();
            // Each turn starts at a property name, and the second Read moves on to its value. The
            // loop ends on the closing brace, where the serializer expects a converter to stop.
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                var pair = new TPair();
                s_key.SetValue(pair, ReadKey(reader.GetString()!));
                reader.Read();
                s_value.SetValue(pair, JsonSerializer.Deserialize(ref reader, s_value.PropertyType, options));
                pairs.Add(pair);
            }

            return pairs;
        }

        public override void Write(Utf8JsonWriter writer, List<TPair> value, JsonSerializerOptions options) =>
            throw new NotSupportedException();

        /// <summary>
        /// JSON names are text, so a key that is not a string is parsed as an int: "12" becomes 12,
        /// while "1.5" is refused.
        /// </summary>
        private static object ReadKey(string text)
        {
            if (s_key.PropertyType == typeof(string))
                return text;

            return int.TryParse(text, out int number) ? number : throw new JsonException($"'{text}' is no whole number");
        }
    }
}
