/*
 * Turns a MatchSave into bytes and back through one private model, built when the class is first
 * used and shared by both directions. That model stores IntVector2 as CellSave, so saves holding
 * cells must go through Write and Read. Prepare runs both on a sample.
 */
using ProtoBuf;
using ProtoBuf.Meta;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Saves;

/// <summary>Writes and reads the save as a Protocol Buffers message.</summary>
public static class SaveFormat
{
    private static readonly RuntimeTypeModel model = CreateModel();

    public static byte[] Write(MatchSave save)
    {
        using MemoryStream stream = new();
        model.Serialize(stream, save);
        return stream.ToArray();
    }

    /// <summary>
    /// Fields missing from the message keep the values that their class's initializers give them.
    /// </summary>
    public static MatchSave Read(ReadOnlyMemory<byte> message) => model.Deserialize<MatchSave>(message);

    /// <summary>
    /// Writes and reads a sample save in advance: the first time takes a quarter of a second, which would hold up a turn.
    /// </summary>
    public static void Prepare()
    {
        // The nested objects are filled in because null members and empty lists would leave their
        // types' serializers unused.
        UnitSave unit = new()
        {
            stat = { new() },
            buffs = { new() },
            upgrade = new() { initial = new(), actual = new() },
        };
        TeamSave team = new()
        {
            units = { unit },
            spellBook = new() { spellbookUnit = unit },
        };
        Read(
            Write(
                new()
                {
                    context = new(),
                    timeOut = new(),
                    ground = new() { tokens = { new() } },
                    team1 = team,
                }
            )
        );
    }

    private static RuntimeTypeModel CreateModel()
    {
        RuntimeTypeModel made = RuntimeTypeModel.Create("battle saves");
        // This has to happen before the model's first use, which freezes the types it serializes.
        // The two implicit operators of CellSave do the conversion.
        made.Add(typeof(IntVector2), applyDefaultBehaviour: false).SetSurrogate(typeof(CellSave));
        return made;
    }

    [ProtoContract]
    public struct CellSave
    {
        [ProtoMember(1)]
        public int x;

        [ProtoMember(2)]
        public int y;

        public static implicit operator CellSave(IntVector2 pos) => new() { x = pos.x, y = pos.y };

        public static implicit operator IntVector2(CellSave save) => new(save.x, save.y);
    }
}
