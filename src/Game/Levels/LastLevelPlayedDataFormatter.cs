/*
 * Converts LastLevelPlayedData to and from a MessagePack array in which a field is known only by
 * its position. Serialize writes the fields in a fixed order, and Deserialize passes each index to
 * ReadField, whose cases must follow the same order. Fields missing from a shorter array keep the
 * values of a new object, and surplus elements are skipped.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Tilewind.Levels;

/// <summary>Serialises the record as an array. An array of another length was written by another version of the game.</summary>
public sealed class LastLevelPlayedDataFormatter : IMessagePackFormatter<LastLevelPlayedData?>
{
    /// <summary>
    /// Must equal the number of values written after the header. With a wrong count, a reader would
    /// take the array's end to be in the wrong place.
    /// </summary>
    private const int FieldCount = 15;

    public void Serialize(ref MessagePackWriter writer, LastLevelPlayedData? value, MessagePackSerializerOptions options)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }

        writer.WriteArrayHeader(FieldCount);
        writer.Write(value.AnimationsBaseLevelUid);
        writer.Write(value.LastPlayedMarkerUid);
        writer.Write(value.LevelStage);
        writer.Write(value.ProgressUpdate);
        // The number is stored, so the enum's values belong to the saved format: ShuffleFailed is
        // written as 6, and renumbering it would change the meaning of existing data.
        writer.Write((int)value.LevelOutcome);
        writer.Write(value.Location);
        writer.Write(value.LevelUid);
        writer.Write(value.LevelNum);
        writer.Write(value.LastScenePlayed);
        // The marks are accessed as fields, here and in ReadField, because the public methods that
        // set them can also save the profile.
        writer.Write(value._fillingAnimationPlayed);
        writer.Write(value._newStageAnimationPlayed);
        writer.Write(value._fireworkAnimationPlayed);
        writer.Write(value._currencyDropAnimationPlayed);
        writer.Write(value._narrativeShown);
        writer.Write(value._wasUsed);
    }

    public LastLevelPlayedData? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;

        // Counts one more level of nesting and throws if the data is nested too deeply. The
        // decrement after the loop restores the count for whatever is read next.
        options.Security.DepthStep(ref reader);
        var value = new LastLevelPlayedData();
        int length = reader.ReadArrayHeader();
        // An array of 9 elements fills indexes 0 to 8 and leaves all six marks false.
        for (int i = 0; i < length; i++)
            ReadField(ref reader, value, i);

        reader.Depth--;
        return value;
    }

    private static void ReadField(ref MessagePackReader reader, LastLevelPlayedData value, int index)
    {
        switch (index)
        {
            case 0:
                value.AnimationsBaseLevelUid = reader.ReadString();
                break;
            case 1:
                value.LastPlayedMarkerUid = reader.ReadString();
                break;
            case 2:
                value.LevelStage = reader.ReadInt32();
                break;
            case 3:
                value.ProgressUpdate = reader.ReadBoolean();
                break;
            case 4:
                value.LevelOutcome = (LevelOutcome)reader.ReadInt32();
                break;
            case 5:
                value.Location = reader.ReadString();
                break;
            case 6:
                value.LevelUid = reader.ReadString();
                break;
            case 7:
                value.LevelNum = reader.ReadSingle();
                break;
            case 8:
                value.LastScenePlayed = reader.ReadString();
                break;
            case 9:
                value._fillingAnimationPlayed = reader.ReadBoolean();
                break;
            case 10:
                value._newStageAnimationPlayed = reader.ReadBoolean();
                break;
            case 11:
                value._fireworkAnimationPlayed = reader.ReadBoolean();
                break;
            case 12:
                value._currencyDropAnimationPlayed = reader.ReadBoolean();
                break;
            case 13:
                value._narrativeShown = reader.ReadBoolean();
                break;
            case 14:
                value._wasUsed = reader.ReadBoolean();
                break;
            default:
                // The unknown value must still be consumed, or the next read would start in the
                // middle of this array.
                reader.Skip();
                break;
        }
    }
}
