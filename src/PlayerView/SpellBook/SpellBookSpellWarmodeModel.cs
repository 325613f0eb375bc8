/*
 * Gives the spell book's cards the data of one spell for one team in a battle. The Builder
 * collects the storage, which knows the spell's level, and the repository, which knows the value
 * of each level. The constructor then swaps the shared definition for a clone raised to the stored
 * level, and the prices and descriptions are read from that clone. ApplyLevel repeats this step
 * when the stored level may have changed, and Release gives back the picture.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene.Hud.Spells;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>A spell of the book in a battle.</summary>
public sealed class SpellBookSpellWarmodeModel : ObjectUnderProfiler, ISpellBookSpellModel
{
    private readonly Team team;
    private readonly ISpellBookStorage storage;
    private readonly ISpellBookRepository repository;
    private readonly ResourceLibrary resources;
    /// <summary>
    /// Null until spellSprite is first read, and again after Release. Only the last part of the
    /// icon's path counts: "Icons\Frost" becomes "UI/SpellBig/Frost_b". The backslashes are
    /// replaced first because Path.GetFileName splits at them only on Windows.
    /// </summary>
    private Sprite? picture;

    /// <summary>
    /// The definition has to be assigned before ApplyLevel runs, since id is read from spell.
    /// </summary>
    private SpellBookSpellWarmodeModel(
        Team team,
        Spell spell,
        ISpellBookStorage storage,
        ISpellBookRepository repository,
        ResourceLibrary resources
    )
    {
        (this.team, this.storage, this.repository, this.resources) = (team, storage, repository, resources);
        this.spell = spell;
        ApplyLevel();
    }

    /// <summary>A copy of the spell with its level's values, since all battles share the definition.</summary>
    public Spell spell { get; private set; }
    public int level { get; private set; }

    /// <summary>The picture is loaded on first use, since the book is opened in few battles.</summary>
    public Sprite? spellSprite => picture ??= resources.LoadPicture($"UI/SpellBig/{Path.GetFileName(spell.icon.Replace('\\', '/'))}_b");

    public string id => spell.id;
    public string locString => spell.locId;
    public string locDescString => spell.locDescId;
    public int fire => spell.fireStat;
    public int air => spell.airStat;
    public int earth => spell.earthStat;
    public int water => spell.waterStat;
    public SpellSrc.SpellType spellType => spell.spell_type;

    /// <summary>
    /// Starts from the definition each time and not from the present clone, so repeated calls don't
    /// add one upgrade on top of another.
    /// </summary>
    public void ApplyLevel()
    {
        level = storage.GetSpellLevel(id);
        spell = Raised(level);
    }

    public string GetTitle() => Localization.Loc(spell.locId, Localization.Dir.skill);

    public string GetDescription() => SpellsLocalizationHelper.SpellDescription(spell, LocalizationParams.DEFAULT_COLOR);

    public string GetDescriptionWithPrice() => SpellsLocalizationHelper.GetSpellBookDescriptionText(spell);

    /// <summary>
    /// Describes the level after the stored one, on a clone of its own, so spell keeps its present
    /// values. With a stored level of 2 the text is about level 3. If the upgrade doesn't change
    /// the spell's value, the text tells of the change in cost instead.
    /// </summary>
    public string GetUpgradeDescription()
    {
        level = storage.GetSpellLevel(id);
        Spell next = Raised(level + 1);
        return next.IsValueUpgradeSpell()
            ? SpellsLocalizationHelper.SpellDescription(next, LocalizationParams.DEFAULT_COLOR)
            : SpellsLocalizationHelper.SpellUpgradeCostDescription(next);
    }

    public int GetMaximumLevel() => repository.GetMaximumLevel(id);

    /// <summary>
    /// The argument hides the property of the same name, so a caller can ask about a level that the
    /// spell hasn't reached.
    /// </summary>
    public int GetSpellUpgradeValue(int level) => repository.GetSpellUpgradeValue(id, level);

    /// <summary>
    /// Clearing the field keeps a second call from unloading the picture twice, and lets a later
    /// read of spellSprite load it anew.
    /// </summary>
    public void Release()
    {
        if (picture is not null)
            resources.Unload(picture);
        picture = null;
    }

    public override string ToString() => $"{id} of team {team.id}";

    /// <summary>
    /// SetUpgradeValue changes the spell it is called on, so it has to work on a clone and not on
    /// the shared definition.
    /// </summary>
    private Spell Raised(int level)
    {
        Spell raised = Definition(id).Clone();
        raised.SetUpgradeValue(GetSpellUpgradeValue(level));
        return raised;
    }

    private static Spell Definition(string spellId) =>
        GameService.SpellManager.GetById(spellId) ?? throw new InvalidOperationException($"There is no spell {spellId}.");

    /// <summary>
    /// Both With calls have to come before Build, because the constructor reads the storage and the
    /// repository at once. An unknown spell id makes Build throw.
    /// </summary>
    public sealed class Builder(Team team, string spellId, ResourceLibrary resources)
    {
        private ISpellBookRepository? repository;
        private ISpellBookStorage? storage;

        public Builder With(ISpellBookRepository repository)
        {
            this.repository = repository;
            return this;
        }

        public Builder With(ISpellBookStorage storage)
        {
            this.storage = storage;
            return this;
        }

        public SpellBookSpellWarmodeModel Build() => new(team, Definition(spellId), storage!, repository!, resources);
    }
}
