/*
 * Carries one stat of a unit as plain values under fixed field numbers; a UnitSave holds a list of
 * these.
 */
using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class StatSave
{
    [ProtoMember(1)]
    public int value { get; set; }

    [ProtoMember(2)]
    public bool freeze { get; set; }

    [ProtoMember(3)]
    public string typeString { get; set; } = "";

    [ProtoMember(4)]
    public int type { get; set; }

    [ProtoMember(5)]
    public int max { get; set; }

    [ProtoMember(6)]
    public int min { get; set; }
}
