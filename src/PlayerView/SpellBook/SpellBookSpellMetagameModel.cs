/*
 * Presents a spell of the book at the level that the storage holds. The command given at the start
 * is kept as a pattern, and each level gets a clone of it with that level's upgrade value from the
 * repository; title, element costs and description are read from the current clone. After a new
 * level is stored, ApplyLevel has to run to renew level and clone, as SpellBookModel.SetSpellLevel
 * makes it do. FillBook creates such a spell for each command of the book and hands them to the
 * controller.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>A spell of the book outside battles, where it is unlocked and raised.</summary>
public sealed class SpellBookSpellMetagameModel : ObjectUnderProfiler, ISpellBookSpellModel
{
    private readonly IHeroCommand originalSpell;
    private readonly ISpellBookStorage storage;
    private readonly ICommandDescriptionInterpreter interpreter;
    private readonly ISpellBookRepository repository;
    private readonly ResourceLibrary resources;
    private IHeroCommand spell;
    private Sprite? picture;

    private SpellBookSpellMetagameModel(
        IHeroCommand command,
        ISpellBookStorage storage,
        ICommandDescriptionInterpreter interpreter,
        ISpellBookRepository repository,
        ResourceLibrary resources
    )
    {
        originalSpell = command;
        this.storage = storage;
        this.interpreter = interpreter;
        this.repository = repository;
        this.resources = resources;
        // ApplyLevel reads the id through this field and asks the storage and repository, so all
        // of them must be set before it runs.
        spell = command;
        ApplyLevel();
    }

    /// <summary>Gives the book of a main screen its owner and all spells that there are.</summary>
    public static void FillBook(IGameServicesProvider services)
    {
        // One builder serves all spells: the shared services stay set, and each new command is
        // followed at once by Build, so no spell gets another's command.
        Builder builder = new Builder(World.current.resources)
            .With(services.Require<ISpellBookStorage>())
            .With(services.Require<ISpellBookRepository>())
            .With(new CommandDescriptionInterpreter(services.Require<IInterpreter>()));
        services
            .Require<ISpellBookController>()
            .InitWith(new SpellBookOwnerModelMetagame.Builder().Build())
            .InitWith([
                .. services.Require<IHeroCommandsRepository>().GetSpellBookSpells().Select(command => builder.With(command).Build()),
            ]);
    }

    public int level { get; private set; }
    /// <summary>
    /// Loaded at the first read and kept until Release. A null result isn't kept, so the next read
    /// tries again.
    /// </summary>
    public Sprite? spellSprite =>
        picture ??= resources.LoadPicture(string.Format(CultureInfo.InvariantCulture, "UI/SpellBig/{0}_b", spell.iconName));

    public string id => spell.commandId;
    public string locString => spell.nameId;
    public string locDescString => spell.descriptionId;
    public int fire => spell.GetFire();
    public int air => spell.GetAir();
    public int earth => spell.GetEarth();
    public int water => spell.GetWater();
    public SpellSrc.SpellType spellType => spell.spellType;

    public void ApplyLevel()
    {
        level = storage.GetSpellLevel(id);
        spell = Raised(level);
    }

    public string GetTitle() => Localization.Loc(spell.nameId);

    public string GetDescription() => interpreter.Translate(spell);

    public string GetDescriptionWithPrice() => interpreter.TranslateWithPriceNewLine(spell);

    /// <summary>
    /// Describes the level after the stored one: at level 2 it makes a clone for level 3 and leaves
    /// the current clone alone. That clone decides whether its full description or its upgrade cost
    /// text is used.
    /// </summary>
    public string GetUpgradeDescription()
    {
        level = storage.GetSpellLevel(id);
        IHeroCommand next = Raised(level + 1);
        return next.IsValueUpgradeSpell() ? interpreter.Translate(next) : interpreter.TranslateUpgradeCost(next);
    }

    public int GetMaximumLevel() => repository.GetMaximumLevel(id);

    public int GetSpellUpgradeValue(int level) => repository.GetSpellUpgradeValue(id, level);

    public void Release()
    {
        if (picture is not null)
            resources.Unload(picture);
        // Forgetting the picture makes the next read of spellSprite load it again instead of
        // returning an unloaded one.
        picture = null;
    }

    private IHeroCommand Raised(int level)
    {
        // Cloning the original and not the current spell keeps each level's value independent of
        // the levels set before.
        IHeroCommand raised = originalSpell.Clone();
        raised.SetUpgradeValue(GetSpellUpgradeValue(level));
        return raised;
    }

    public sealed class Builder(ResourceLibrary resources)
    {
        private IHeroCommand? command;
        private ISpellBookStorage? storage;
        private ICommandDescriptionInterpreter? interpreter;
        private ISpellBookRepository? repository;

        public Builder With(IHeroCommand command) => Set(() => this.command = command);

        public Builder With(ISpellBookStorage storage) => Set(() => this.storage = storage);

        public Builder With(ICommandDescriptionInterpreter interpreter) => Set(() => this.interpreter = interpreter);

        public Builder With(ISpellBookRepository repository) => Set(() => this.repository = repository);

        /// <summary>
        /// All four With methods must have been called by now, as the constructor already uses the
        /// command, storage and repository.
        /// </summary>
        public SpellBookSpellMetagameModel Build() => new(command!, storage!, interpreter!, repository!, resources);

        private Builder Set(Action set)
        {
            set();
            return this;
        }
    }
}
