using ProtoBuf;

namespace Viruzurive.Battle.Rules.Saves;

/// <summary>A battle in progress as the device keeps it. Field numbers are for ever: older saves must go on loading.</summary>
[ProtoContract]
public sealed class MatchSave
{
    [ProtoMember(1)]
    public int uniqIdIndexTeam { get; set; }

    [ProtoMember(2)]
    public int uniqIdIndexUnits { get; set; }

    [ProtoMember(3)]
    public int uniqIdIndexTokens { get; set; }

    [ProtoMember(4)]
    public ContextSave? context { get; set; }

    [ProtoMember(5)]
    public TimeOutSave? timeOut { get; set; }

    [ProtoMember(6)]
    public GroundSave? ground { get; set; }

    [ProtoMember(7)]
    public TeamSave? team1 { get; set; }

    [ProtoMember(8)]
    public TeamSave? team2 { get; set; }

    [ProtoMember(9)]
    public int startTeamId { get; set; }

    [ProtoMember(10)]
    public int roundStartHpBonus { get; set; }

    [ProtoMember(11)]
    public int roundOfLoss { get; set; }

    [ProtoMember(12)]
    public int turnStartElementsBonus { get; set; }

    [ProtoMember(13)]
    public int lastShownRound { get; set; }

    [ProtoMember(14)]
    public bool doubleExperienceMode { get; set; }

    [ProtoMember(15)]
    public int toldRound { get; set; }

    public UnitSave? FindUnit(string slotId) => AllUnits().FirstOrDefault(unit => unit.slotId == slotId);

    /// <summary>The living and the dead of the first team, then those of the second. Spell books aren't among them.</summary>
    public IEnumerable<UnitSave> AllUnits()
    {
        foreach (TeamSave? team in (TeamSave?[])[team1, team2])
        {
            if (team is null)
                continue;
            foreach (UnitSave unit in team.units)
                yield return unit;
            foreach (UnitSave unit in team.deadUnits)
                yield return unit;
        }
    }
}
