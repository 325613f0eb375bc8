using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>One hero or titan of a battle.</summary>
public partial class Unit : ObjectUnderProfiler
{
    public readonly Stat[] stat = new Stat[Stat.Max];

    /// <summary>Whether the first bonuses have given the unit its health and move points.</summary>
    public bool paramsInitialized;

    /// <summary>The unit's armour, which lessens the damage that it takes.</summary>
    public int inputDamageBonus;
    public int closeAttackDamageBonus;
    public int distantAttackDamageBonus;
    public int healingSpellPowerBonus;
    public int inputHealingBonusFixed;
    public int inputHealingBonusPercent;
    public UnitUpgrade upgrade;
    public readonly List<Buff> buffs = [];
    public Team team;

    /// <summary>The cell on which the unit stands; none while it is off the field.</summary>
    public GroundCell? cell;
    public readonly List<string> usedSpells = [];

    /// <summary>The further cells that a titan covers, as offsets from its own cell.</summary>
    public List<IntVector2>? titanOffsetCells;

    /// <summary>The unit's spells. The objects are shared with all other units that have them.</summary>
    public List<Spell> spells = [];

    /// <summary>Whether luck has given the move points back in this turn.</summary>
    public bool luckRefilled;
    public bool isBot;
    public HeroProperties hero;

    /// <summary>The unit's place in its team's turn order.</summary>
    public int index;
    public int id;

    /// <summary>The name of the place on which the unit came to the field, by which a save finds it again.</summary>
    public string slotId = "";
    public string name;
    public string? skinSetId;
    public IntVector2 pos;
    public IntVector2 dir = IntVector2.Right;
    public bool lockDirection;
    public AiNode? aiNode;
    public int level;
    public Kindred.Name kindred;
    public Kindred.Name race;

    /// <summary>The chance, in percent, that the ability of the unit's kindred works.</summary>
    public int kindredBaseModifier;
    public UnitRpgParamMod matchMod;

    /// <summary>Bonuses that the unit brings from outside the battle.</summary>
    public List<UnitRpgParamMod> unitPassiveStatsIncreases = [];

    public Unit(string name, Team team, StatFactory statFactory)
    {
        this.name = name;
        this.team = team;
        id = team.match.ids.nextUnit++;

        HeroPropertiesSrc src = GameService.HeroManager.GetById(name) ?? Unknown(name);
        int configHitpoints = src.Hitpoints;
        IBattleInjection injection = CurrentBattle.injection;
        if (injection.GetParticipantBy(name) is { } participant)
        {
            src = AsParticipant(GameService.HeroManager.GetById(participant.id) ?? src, participant, injection);
            skinSetId = participant.skinOfHero;
            configHitpoints = 0;
        }
        hero = new(src) { configHitpoints = configHitpoints };

        for (int kind = 0; kind < Stat.Max; kind++)
            stat[kind] = statFactory.Create(kind, this);
        if (src.Firepoints != 0)
            fire = src.Firepoints;
        if (src.Airpoints != 0)
            air = src.Airpoints;
        if (src.Earthpoints != 0)
            earth = src.Earthpoints;
        if (src.Waterpoints != 0)
            water = src.Waterpoints;

        isBot = injection.IsHeroBot(src.aiScheme.Length > 0 || team == team.match.team2, team);
        level = Math.Max(src.initialLevel, 1); // who hasn't joined the player yet fights as a beginner
        kindred = Kindred.Get(src.kindredName);
        race = Kindred.Get(src.raceName);
        kindredBaseModifier = GameService.KindredLevelsManager.GetModifierByLevel(level, kindred);
        upgrade = new(this, src, GameService.HeroPropertiesHelper);
        CompleteInit(src);
    }

    public int hp
    {
        get => stat[Stat.Hp].value;
        set => stat[Stat.Hp].value = value;
    }
    public int hpAbs => Math.Max(0, hp);
    public int maxhp
    {
        get => stat[Stat.MaxHp].value;
        set => stat[Stat.MaxHp].value = value;
    }
    public int luck
    {
        get => stat[Stat.Luck].value;
        set => stat[Stat.Luck].value = value;
    }
    public int might
    {
        get => stat[Stat.Might].value;
        set => stat[Stat.Might].value = value;
    }
    public int regeneration
    {
        get => stat[Stat.Regeneration].value;
        set => stat[Stat.Regeneration].value = value;
    }
    public int intelligence
    {
        get => stat[Stat.Intelligence].value;
        set => stat[Stat.Intelligence].value = value;
    }
    public int dexterity
    {
        get => stat[Stat.Dexterity].value;
        set => stat[Stat.Dexterity].value = value;
    }
    public int fire
    {
        get => stat[Stat.Fire].value;
        set => stat[Stat.Fire].value = value;
    }
    public int air
    {
        get => stat[Stat.Air].value;
        set => stat[Stat.Air].value = value;
    }
    public int earth
    {
        get => stat[Stat.Earth].value;
        set => stat[Stat.Earth].value = value;
    }
    public int water
    {
        get => stat[Stat.Water].value;
        set => stat[Stat.Water].value = value;
    }
    public int move
    {
        get => stat[Stat.Move].value;
        set => stat[Stat.Move].valueSilent = value;
    }
    public int speed
    {
        get => stat[Stat.Speed].value;
        set => stat[Stat.Speed].value = value;
    }

    public bool alive => hp > 0;
    public bool dead => hp < 1;
    public bool canMove => hp >= 1 && move > 0;

    public IEnumerable<Spell> spellsForUse => spells.Where(spell => spell.isUserControlled);

    public Unit WithSlotId(string slotId)
    {
        this.slotId = slotId;
        return this;
    }

    public void AddPassiveStatsIncrease(UnitRpgParamMod mod) => unitPassiveStatsIncreases.Add(mod);

    public void ApplyPassiveStatsIncreases()
    {
        foreach (UnitRpgParamMod mod in unitPassiveStatsIncreases)
            upgrade.AddMod(mod);
    }

    public void SetMatchMod(UnitRpgParamMod mod) => matchMod = mod;

    public void ApplyMatchMod() => upgrade.AddMod(matchMod);

    /// <summary>Grants the bonuses of the unit's race and class to all units whom they reach.</summary>
    public void ApplyPassiveMods() => UnitStatHelper.ApplyBonuses(this);

    public override string ToString() => $"{name}({hp}/{maxhp}) [{fire}/{air}/{earth}/{water}]";

    /// <summary>Called as the last step of creating a unit.</summary>
    protected virtual void CompleteInit(HeroPropertiesSrc src) { }

    internal void CapHealth() => stat[Stat.Hp].CapAt(stat[Stat.MaxHp].value);

    private static HeroPropertiesSrc Unknown(string name)
    {
        Log.Error($"Unit() ~ not found [{name}]");
        return new();
    }

    private HeroPropertiesSrc AsParticipant(HeroPropertiesSrc src, IBattleParticipant participant, IBattleInjection injection)
    {
        bool applyInventories = injection.allowInventoryUse;
        return src with
        {
            vitality = participant.GetVitality(applyInventories),
            might = participant.GetMight(applyInventories),
            regeneration = participant.GetRegeneration(applyInventories),
            intelligence = participant.GetIntelligence(applyInventories),
            luck = participant.GetLuck(applyInventories),
            dexterity = participant.GetDexterity(applyInventories),
            initialLevel = participant.currentLevel,
            Hitpoints = injection.GetParticipantHealth(name),
        };
    }
}
