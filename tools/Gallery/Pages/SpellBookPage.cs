/*
 * Shows the spell book over a battle in three states: the plain book, the details of one spell,
 * and the book with the mouse on a spell. Build makes the battle, replaces its UI manager, turns
 * each spell-book spell of team1 into a model and hands the result to Open, which the two derived
 * pages override. The page passes itself as the storage of spell levels, so what the book shows
 * doesn't depend on saved progress.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleScene;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Player.SpellBook;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Gallery.Pages;

/// <summary>The spell book in a battle: some spells can be cast, others can't yet.</summary>
public class SpellBookPage : BattleHudPage, ISpellBookStorage
{
    public override string name => "spell-book";

    /// <summary>
    /// The level follows from the length of the id, so levels vary between spells but stay the same
    /// in each run: 9 letters give 1 + 0 = 1, 10 give 2 and 11 give 3.
    /// </summary>
    public int GetSpellLevel(string spellId) => 1 + spellId.Length % 3;

    public void SetSpellLevel(string spellId, int level) { }

    public bool IsSpellAvailable(string spellId) => true;

    public override void Build(Stage stage)
    {
        base.Build(stage);
        SceneManager scene = SceneManager.Get!;
        UIManager.main.sceneObject.Destroy(); // that of a battle without a town can't darken what lies beneath a window
        UIManager manager = stage.world.MakeView<UIManager>("Metagame/UI/UIManager");
        SpellBookConfigLoader.SpellBookRepository repository = new(
            stage.world.resources.Load<SpellBookConfig>("Configs/SpellBookConfig")!.upgrades
        );
        SpellBookSpellWarmodeModel[] spells =
        [
            .. GameService
                .SpellManager.spells.Where(spell => spell.isSpellBookSpell)
                .Select(spell =>
                    new SpellBookSpellWarmodeModel.Builder(scene.match.team1, spell.id, stage.world.resources)
                        .With(repository)
                        .With(this)
                        .Build()
                ),
        ];
        // A team without a book is left alone. Otherwise the amounts differ from 6 down to 1, so
        // that costs are covered for some spells and not for others.
        if (scene.match.team1.spellBook is { } book)
            (book.fire, book.air, book.earth, book.water) = (6, 3, 5, 1);
        SpellBookModel model = new(repository, this);
        SpellBookOwnerModelWarmode owner = new SpellBookOwnerModelWarmode.Builder().With(scene.match.team1).With(spells).Build();
        // The owner has to be set before Open, which reads OwnerModel as not null.
        model.InitWith(owner).InitWith(spells);
        Open(stage, manager, model);
    }

    protected virtual void Open(Stage stage, UIManager manager, SpellBookModel model)
    {
        ISpellBookView view = stage.world.MakeView<ISpellBookView>("Metagame/UI/Widgets/SpellBookWidget", manager.transform);
        view.ShowSpells(model.OwnerModel!, model.SpellModels, model);
        stage.Run(.1f);
        view.Open();
    }
}

/// <summary>One spell of the book, and what its next level brings.</summary>
public sealed class SpellBookInfoPage : SpellBookPage
{
    public override string name => "spell-book-info";

    protected override void Open(Stage stage, UIManager manager, SpellBookModel model)
    {
        ISpellBookInfoView view = stage.world.MakeView<ISpellBookInfoView>("Metagame/UI/Dialogs/SpellBookInfoDialog", manager.transform);
        ((SpellBookInfoView)view).InitWith(model);
        // Index 1 is the second spell, so the battle must offer at least two. Level 2 is asked for
        // directly and isn't worked out from GetSpellLevel.
        view.Show(model.SpellModels[1], model.GetRequirements(model.SpellModels[1].id, 2));
        stage.Run(.1f);
        view.Open();
    }
}

/// <summary>The spell book while the mouse rests on a spell.</summary>
public sealed class SpellBookRestPage : SpellBookPage
{
    public override string name => "spell-book-rest";

    protected override void Open(Stage stage, UIManager manager, SpellBookModel model)
    {
        // The tooltip has to exist before the mouse comes to rest, or there would be nothing to
        // show the text in.
        stage.world.MakeView<TooltipWidget>("Metagame/UI/Tooltip", manager.transform);
        base.Open(stage, manager, model);
        // The card's place is read only once, for the mouse move below, so the book gets half a
        // second to open first.
        stage.Run(.5f);
        RectTransform card = stage.world.scenes.Find<SpellBookSpellView>()!.sceneObject.rectangle;
        stage.machine.input.Post(InputRecord.Move(card.ToWorld(card.rect.Middle)));
        stage.Run(1);
    }
}
