/*
 * Drives one staged game from the city into the first battle and works the spell book there by
 * mouse and keyboard. The checks build on each other: the cost icons on a card, the tooltip under
 * the pointer, a cast that ends in a message, and a cast that counts. Each step waits until the
 * expected widget is open or gone before the next click, since clicks go to screen positions and
 * would otherwise hit whatever lies there.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Input;
using Viruzurive.PlayerView.SpellBook;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.Warmode;

namespace Viruzurive.Tests.PlayerView.SpellBook;

public sealed class SpellBookTests
{
    [Fact]
    public void A_battle_casts_from_the_book_what_its_elements_pay_for()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true);
        game.EnterWarmode();
        ISpellBookModel learned = game.Services.Require<ISpellBookModel>();
        // Levels are set before the attack, so that the battle begins with the spells learned.
        foreach (ISpellBookSpellModel spell in learned.SpellModels)
            learned.SetSpellLevel(spell.id, 1);
        game.AttackFirstProvince();
        game.RunUntil(() => SceneManager.Context?.control is ControlPlayer, mostSeconds: 120);
        game.Run(1);
        SpellBookUnit book = SceneManager.Match!.team1.spellBook!;

        OpenBook();
        SpellBookSpellView death = game
            .Stage.world.scenes.Find<SpellBookView>()!
            .sceneObject.FindAll<SpellBookSpellView>()
            .First(card => card.spellType == SpellSrc.SpellType.BOOK_DEATH);
        // The comparison covers the active children of the icon's parent and their order, so one
        // more visible element icon would fail it.
        Assert.Equal(
            [death.windIcon.sceneObject, death.countText.sceneObject], // though it costs as much of the other elements
            death.windIcon.transform.parent!.children.Select(child => child.sceneObject).Where(part => part.active)
        );
        // Only a move is posted, without a press: the tooltip must come from hovering alone.
        game.Stage.machine.input.Post(InputRecord.Move(WindowStage.Middle(game.Stage.world.scenes.Find<SpellBookSpellView>()!)));
        game.Run(1);
        Assert.Contains(Localization.Loc("ui/tooltip_cost"), TooltipWidget.current!.tooltip.text, StringComparison.Ordinal);
        game.Stage.Press(Key.Escape);
        game.RunUntil(() => !((IWidgetsStatusProvider)UIManager.main).IsWidgetOpened(nameof(SpellBookView)));
        game.Run(1);
        OpenBook();

        // The team can't pay yet, so the click ends in a message and the book is on top again
        // after OK.
        ClickFirstSpell();
        game.RunUntil(IsOpen<MessageDialog>);
        game.Click("ui/ID_OK");
        game.RunUntil(IsOpen<SpellBookView>);

        // The open book follows what the team gathers.
        (book.fire, book.air, book.earth, book.water) = (50, 50, 50, 50);
        // The amounts were changed behind the open book, and these frames let it take them over
        // before the same card is clicked again.
        game.Run(.2f);
        ClickFirstSpell();
        Assert.NotEmpty(book.usedSpells);
        game.RunUntil(() => ((IWidgetsStatusProvider)UIManager.main).topWidget is null);

        void OpenBook()
        {
            game.Stage.Click(WindowStage.Middle(SceneManager.UiGameHud!.spellBookButton.spellBook));
            game.RunUntil(IsOpen<SpellBookView>);
        }

        void ClickFirstSpell() => game.Stage.Click(WindowStage.Middle(game.Stage.world.scenes.Find<SpellBookSpellView>()!));
        // Being on top isn't enough: the widget must also be reported as opened under its type
        // name.
        static bool IsOpen<T>() =>
            ((IWidgetsStatusProvider)UIManager.main).topWidget is T
            && ((IWidgetsStatusProvider)UIManager.main).IsWidgetOpened(typeof(T).Name);
    }
}
