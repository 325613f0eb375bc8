/*
 * Builds a pressable card with a portrait and a name, and fills it with a hero or with the text of
 * an empty place. Build makes the whole tree of objects once; Show can then be called again and
 * again to change what the same card says. Whoever owns the card listens to its button, as the
 * card itself does not react to presses.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Core.Lifetime;
using Viruzurive.Game.Core.Pictures;
using Viruzurive.Game.Core.Windows.Kit;

namespace Viruzurive.Game.BattleView.Menu;

/// <summary>A hero on a card that can be pressed, or an empty place.</summary>
public sealed class HeroCard : ComponentUnderProfiler
{
    public const float Width = 96;
    public const float Height = 104;

    private const float PortraitSize = 60;

    public required Button button { get; init; }
    public required Image portrait { get; init; }
    public required Label caption { get; init; }

    public static HeroCard Build(Transform parent)
    {
        Image surface = parent.AddSurface("window/panel", "Hero");
        surface.rectangle.sizeDelta = new(Width, Height);
        Button button = surface.sceneObject.Add(new Button { image = surface });
        button.ShowChosen(false);
        Image portrait = surface.transform.AddPlace("Portrait").sceneObject.Add<Image>();
        // Show fetches this component from the portrait, so a card put together without it can't
        // be filled.
        portrait.sceneObject.Add<LentPicture>();
        portrait.rectangle.Pin(new(.5f, 1), new(0, -8), new(PortraitSize, PortraitSize));
        Label caption = surface.transform.AddText(TextStyles.Label with { Size = 14 }, align: new(.5f), name: "Name");
        caption.rectangle.Pin(new(.5f, 0), new(0, 8), new(Width - 12, 24));
        return surface.sceneObject.Add(new HeroCard { button = button, portrait = portrait, caption = caption });
    }

    public void Show(HeroPropertiesSrc? hero, bool isChosen)
    {
        // Without a hero the picture's name is null, and it is passed on so that the portrait is
        // told of the change too.
        portrait.Get<LentPicture>().Show(hero?.avatarMiniIcon);
        // The text of the empty place also serves a hero whose short name id is null.
        caption.text = Localization.Loc(hero?.locShortNameId ?? "ui/level_empty_place");
        button.ShowChosen(isChosen);
    }
}
