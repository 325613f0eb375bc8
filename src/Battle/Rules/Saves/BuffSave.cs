using ProtoBuf;
using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class BuffSave
{
    [ProtoMember(1)]
    public string caster { get; set; } = "";

    [ProtoMember(2)]
    public string target { get; set; } = "";

    [ProtoMember(3)]
    public string spell { get; set; } = "";

    [ProtoMember(4)]
    public int operationIndex { get; set; }

    [ProtoMember(5)]
    public FxEffectType effect { get; set; }

    [ProtoMember(6)]
    public int value { get; set; }

    /// <summary>How many more turns of its target the buff lasts.</summary>
    [ProtoMember(7)]
    public int targetRound { get; set; }

    /// <summary>How many more turn changes the buff lasts.</summary>
    [ProtoMember(8)]
    public int targetTurn { get; set; }

    [ProtoMember(9)]
    public bool isInstant { get; set; }

    /// <summary>The round in which a cell gave the buff, plus one: older saves lack this field, and its 0 then means no round.</summary>
    [ProtoMember(10)]
    public int roundOfCreation { get; set; }
}
