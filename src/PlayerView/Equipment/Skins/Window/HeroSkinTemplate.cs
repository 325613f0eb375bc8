/*
 * Builds the skin window in code: the hero on his stage to the left, the story, spell and
 * condition to the right, and a row of buttons below. Build first creates the elements, then hands
 * them to a new HeroSkinView on the window's top object, and last ties the clicks to that view's
 * entry points. The texts that depend on the hero stay empty here, because HeroSkinView.Show fills
 * them each time.
 */
using Viruzurive.Art.Titles;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Figures;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Equipment.Skins.Window;

internal sealed class HeroSkinTemplate : ViewTemplate<HeroSkinView>
{
    /// <summary>
    /// HeroSkinUnlockViewLoadingOperation gives the same path to the view loader, so the two
    /// strings have to change together.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/HeroSkinWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("HeroSkinWidget", parent, 760);
        Label name = window.AddTitle();
        Row halves = window.content.AddRow(24, "Halves");
        halves.rectangle.sizeDelta = new(100, HeroStages.Height);
        Image stage = halves.transform.AddPlace("Stage", HeroStages.Width, HeroStages.Height).sceneObject.Add<Image>();
        FigureImage figure = stage.transform.AddFigure();
        Button about = stage.transform.AddIconButton("button/round", "info", name: "About");
        about.sceneObject.rectangle.Pin(new(1, 0), new(12, -10), new(44));

        Column right = halves.transform.AddColumn(14, "Right").Taking(share: 1);
        right.alignment = new(0, .5f);
        Label info = right.transform.AddText(TextStyles.Message, wraps: true, name: "Story");
        // This line and the spell column below are alternatives: Show turns one on and the other
        // off, depending on whether the skin keeps the hero's spells.
        Label same = right.transform.AddText(TextStyles.Quiet, "skins/ID_SAME_SPELLS", wraps: true);
        Column spell = right.transform.AddColumn(4, "Spell");
        spell.growsHigh = true;
        Label spellName = spell.transform.AddText(TextStyles.RowTitle),
            spellInfo = spell.transform.AddText(TextStyles.Quiet, wraps: true);
        right.transform.AddLine();
        Label condition = right.transform.AddText(TextStyles.Label, wraps: true, name: "Condition");

        Transform buttons = window.AddButtons().transform;
        // The three buttons are all created here, and Show decides which of them are seen. The
        // price button gets no text because Show writes the task's gold on it.
        Button free = buttons.AddButton(ButtonKind.Main, "skins/ID_TAKE"),
            film = buttons.AddButton(ButtonKind.Main, "ui/ID_WATCH_FILM"),
            buy = buttons.AddButton(ButtonKind.Price);
        HeroSkinView view = window.top.Add(
            new HeroSkinView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                skinName = name,
                skinInfo = info,
                skinSpellName = spellName,
                skinSpellInfo = spellInfo,
                condition = condition,
                stage = stage.sceneObject.Add<LentPicture>(),
                figure = figure.sceneObject.Add<LentFigure>(),
                spellDesc = spell.sceneObject,
                spellDescJustSkin = same.sceneObject,
                buttonBuy = buy,
                buttonFree = free,
                buttonViewAd = film,
                buttonFreeBlocked = new(.72f, .72f, .72f, 1),
            }
        );
        // The handlers are methods of the view, so they can be set only once it has been created.
        about.clicked = view.OnInfoEntryPoint;
        free.clicked = view.OnButtonFreeEntryPoint;
        film.clicked = view.OnViewAdEntryPoint;
        buy.clicked = view.OnButtonBuyEntryPoint;
        window.AddClose(view.OnCloseEntryPoint);
        return window.top;
    }
}
