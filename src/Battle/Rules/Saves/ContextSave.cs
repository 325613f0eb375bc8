using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

/// <summary>
/// The state of the turn: which unit is at turn, which have died, which team has won. Units are named by their slots, none by an empty
/// text; teams by id, none by -1.
/// </summary>
[ProtoContract]
public sealed class ContextSave
{
    [ProtoMember(1)]
    public int turn { get; set; }

    [ProtoMember(2)]
    public string activeUnit { get; set; } = "";

    [ProtoMember(3)]
    public int activeTeam { get; set; }

    [ProtoMember(4)]
    public int winner { get; set; }

    [ProtoMember(5)]
    public List<string> deadUnits { get; } = [];

    [ProtoMember(6)]
    public bool aiEnabled { get; set; }

    [ProtoMember(7)]
    public bool autoBattleEnabled { get; set; }

    [ProtoMember(8)]
    public int teamToRevive { get; set; }

    [ProtoMember(9)]
    public int startSequenceIndex { get; set; }
}
