/*
 * Stores a team with complete unit records, the living and the dead in separate lists, which
 * reading fills by adding to them.
 */
using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

[ProtoContract]
public sealed class TeamSave
{
    /// <summary>The team's living units.</summary>
    [ProtoMember(1)]
    public List<UnitSave> units { get; } = [];

    /// <summary>
    /// ContextSave names teams by this id, with -1 for no team.
    /// </summary>
    [ProtoMember(2)]
    public int id { get; set; }

    [ProtoMember(3)]
    public int round { get; set; }

    [ProtoMember(4)]
    public int currentIndex { get; set; }

    [ProtoMember(5)]
    public int maxIndex { get; set; }

    [ProtoMember(6)]
    public bool revealed { get; set; }

    [ProtoMember(7)]
    public List<UnitSave> deadUnits { get; } = [];

    [ProtoMember(8)]
    public SpellBookSave? spellBook { get; set; }
}
