using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Teams;

/// <summary>One side of a battle: its units, its dead, and whose turn comes next.</summary>
public sealed class Team : ObjectUnderProfiler
{
    private const string SpellBookName = "SPELL_BOOK_UNIT";
    private const int FurtherSlotsLookedAt = 4;

    public readonly List<Unit> units = [];

    /// <summary>The hero ids of all units that the team has made.</summary>
    public readonly List<string> createdUnits = [];
    public readonly List<Unit> deadUnits = [];
    public Match match;
    public string name;
    public int id;
    public int round;

    /// <summary>The turn slot whose unit acts next.</summary>
    public int currentIndex;

    /// <summary>How many turn slots there are. Dead units and a smaller team leave some empty.</summary>
    public int maxIndex;

    /// <summary>Whether the screen has shown the team's units.</summary>
    public bool revealed;
    public bool tutorialController;
    public SpellBookUnit? spellBook;

    private readonly StatFactory statFactory;

    // On a copy of a team: the unit objects of earlier copies, which are used again.
    private readonly List<Unit> shells = [];
    private SpellBookUnit? spellBookShell;

    public Team(Match match, string name, StatFactory statFactory)
    {
        (this.match, this.name, this.statFactory) = (match, name, statFactory);
        id = match.ids.nextTeam++;
    }

    private Team(Team source, Match ownerMatch)
    {
        (match, name, statFactory) = (ownerMatch, source.name, source.statFactory);
    }

    /// <summary>Whether the player at this device leads the team.</summary>
    public bool isPlayers => this == match.team1;
    public Team opposite => this == match.team1 ? match.team2 : match.team1;
    public UnitSequence aliveUnits => new(units, null, aliveOnly: true);

    public Unit CreateUnit(string unitId, string slotId)
    {
        createdUnits.Add(unitId);
        Unit unit = new WarmodeUnit(unitId, this, statFactory).WithSlotId(slotId);
        units.Add(unit);
        CurrentBattle.injection.RegisterBattleUnit(unit);
        return unit;
    }

    public void CreateSpellBookUnit() => spellBook = new(SpellBookName, this, statFactory);

    /// <summary>Finds a unit by its id; none for a unit that has died and left.</summary>
    public Unit? GetUnitById(int unitId)
    {
        foreach (Unit unit in units)
            if (unit.id == unitId)
                return unit;
        return null;
    }

    public Unit? GetTurnUnit() => FindInSlot(currentIndex);

    /// <summary>The unit in the current turn slot or, when that is empty, in the next filled one.</summary>
    public Unit? GetAliveTurnUnit()
    {
        int slot = currentIndex;
        for (int looked = 0; looked <= FurtherSlotsLookedAt; looked++)
        {
            if (FindInSlot(slot) is { } unit)
                return unit;
            if (++slot >= maxIndex)
                slot = 0;
        }
        return null;
    }

    public void NewTurn()
    {
        if (++currentIndex < maxIndex)
            return;
        round++;
        currentIndex = 0;
    }

    public void RemoveUnitById(int unitId)
    {
        if (GetUnitById(unitId) is not { } unit)
            return;
        if (unit.cell?.unit == unit)
            unit.cell.SetUnit(null);
        deadUnits.Add(unit);
        units.RemoveAll(other => other.id == unitId);
    }

    /// <summary>Brings a dead unit back into the team; it acts in its old slot again.</summary>
    public void ReviveUnit(Unit unit)
    {
        unit.RemoveAllBuffs();
        units.Add(unit);
        deadUnits.Remove(unit);
    }

    public void EnableTutorialControllerMode(bool enable) => tutorialController = enable;

    /// <summary>Empties the team for the next wave. Only dead units are released: the caller still needs the living ones.</summary>
    public void Reset()
    {
        revealed = false;
        round = 0;
        createdUnits.Clear();
        units.Clear();
        foreach (Unit dead in deadUnits)
            dead.Release();
        deadUnits.Clear();
    }

    public Team Clone(Match ownerMatch)
    {
        Team copy = new(this, ownerMatch);
        CloneInto(copy);
        return copy;
    }

    /// <summary>Makes another team a copy of this one; it may have been a copy before. Dead units are shared.</summary>
    public void CloneInto(Team copy)
    {
        copy.name = name;
        copy.id = id;
        copy.round = round;
        copy.currentIndex = currentIndex;
        copy.maxIndex = maxIndex;
        (copy.revealed, copy.tutorialController) = (revealed, tutorialController);
        copy.units.Clear();
        for (int i = 0; i < units.Count; i++)
        {
            if (i == copy.shells.Count)
                copy.shells.Add(units[i].Clone(copy.match, copy));
            else
                units[i].CloneCopy(copy.match, copy, copy.shells[i]);
            copy.units.Add(copy.shells[i]);
        }
        copy.spellBook = CloneSpellBook(copy);
        copy.createdUnits.Clear();
        copy.createdUnits.AddRange(createdUnits);
        copy.deadUnits.Clear();
        copy.deadUnits.AddRange(deadUnits);
    }

    public void Release()
    {
        foreach (Unit unit in units)
            unit.Release();
        units.Clear();
        spellBook?.Release();
        spellBook = null;
    }

    public TeamSave IngameSave()
    {
        TeamSave save = new()
        {
            id = id,
            round = round,
            currentIndex = currentIndex,
            maxIndex = maxIndex,
            revealed = revealed,
        };
        foreach (Unit unit in units)
        {
            UnitSave saved = unit.IngameSave();
            if (unit.dead)
                saved.grave = true;
            (unit.dead ? save.deadUnits : save.units).Add(saved);
        }
        foreach (Unit dead in deadUnits)
            save.deadUnits.Add(dead.IngameSave());
        if (spellBook is not null)
            save.spellBook = new() { spellbookUnit = spellBook.IngameSave(), isEnabled = spellBook.isEnabled };
        return save;
    }

    public void IngameLoad(TeamSave save)
    {
        (round, currentIndex, maxIndex, revealed) = (save.round, save.currentIndex, save.maxIndex, save.revealed);
        if (save.spellBook is not { } book || spellBook is null)
            return;
        if (book.spellbookUnit is not null)
            spellBook.IngameLoad(book.spellbookUnit);
        spellBook.isEnabled = book.isEnabled;
    }

    private Unit? FindInSlot(int slot)
    {
        foreach (Unit unit in units)
            if (unit.index == slot && unit.alive)
                return unit;
        return null;
    }

    private SpellBookUnit? CloneSpellBook(Team copy)
    {
        if (spellBook is null)
            return null;
        if (copy.spellBookShell is null)
            copy.spellBookShell = (SpellBookUnit)spellBook.Clone(copy.match, copy);
        else
            spellBook.CloneCopy(copy.match, copy, copy.spellBookShell);
        copy.spellBookShell.isEnabled = spellBook.isEnabled;
        return copy.spellBookShell;
    }
}
