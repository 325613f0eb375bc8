/*
 * Shows one hero, or an empty place, with portrait and name, and reports taps through clicked.
 * Build assembles the parts and Created connects the input's events; Show can be called again
 * whenever the hero or the choice changes. Holding opens a tooltip about the hero kept in shown,
 * and explains remembers that this card opened it, so that the card closes no tooltip but its own.
 */
using System.Globalization;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleView.Touch;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.Metagame.Skirmish;

/// <summary>
/// A hero on a card that can be pressed, or an empty place. It says who that is while it is held, or a mouse rests there.
/// </summary>
public sealed class HeroCard : ComponentUnderProfiler
{
    public const float Width = 96;
    public const float Height = 104;

    private const float PortraitSize = 60;

    private HeroPropertiesSrc? shown;
    private bool explains;

    public Action? clicked { get; set; }

    public required Button button { get; init; }
    public required InputTrigger input { get; init; }
    public required Image portrait { get; init; }
    public required Label caption { get; init; }

    public static HeroCard Build(Transform parent)
    {
        Image surface = parent.AddSurface("window/panel", "Hero");
        surface.rectangle.sizeDelta = new(Width, Height);
        Button button = surface.sceneObject.AddClicking(new Button { image = surface });
        button.ShowChosen(false);
        Image portrait = surface.transform.AddPlace("Portrait").sceneObject.Add<Image>();
        portrait.sceneObject.Add<LentPicture>();
        portrait.rectangle.Pin(new(.5f, 1), new(0, -8), new(PortraitSize, PortraitSize));
        Label caption = surface.transform.AddText(TextStyles.Label with { Size = 14 }, align: new(.5f), wraps: true, name: "Name");
        // The portrait ends 8 + 60 = 68 below the top, and the caption begins at 104 - 3 - 33 =
        // 68, so the two just meet.
        caption.rectangle.Pin(new(.5f, 0), new(0, 3), new(Width - 10, 33));
        return surface.sceneObject.Add(
            new HeroCard
            {
                button = button,
                input = surface.sceneObject.Add(new InputTrigger { holdEnabled = true }),
                portrait = portrait,
                caption = caption,
            }
        );
    }

    public void Show(HeroPropertiesSrc? hero, bool isChosen)
    {
        shown = hero;
        portrait.Get<LentPicture>().Show(hero?.avatarMiniIcon);
        caption.text = hero is null ? Localization.Loc("ui/level_empty_place") : Name(hero);
        button.ShowChosen(isChosen);
    }

    /// <summary>Experienced fighters have the name of their younger selves, so their level tells them apart.</summary>
    public static string Name(HeroPropertiesSrc hero)
    {
        // An empty short name id falls back to locId. A hero called Archer is shown as "Archer 3"
        // at level 3 and as plain "Archer" at level 1.
        string name = Localization.Loc(hero.locShortNameId.Length > 0 ? hero.locShortNameId : hero.locId);
        return hero.initialLevel > 1 ? string.Create(CultureInfo.InvariantCulture, $"{name} {hero.initialLevel}") : name;
    }

    protected override void Created()
    {
        // Reads clicked at the time of the tap, so it may be set or changed after Build.
        input.EventTap += _ => clicked?.Invoke();
        input.EventHold += _ => Explain();
        input.EventHoldEnd += _ => StopExplaining();
    }

    /// <summary>
    /// A card can be switched off while its tooltip is open, so this closes it without waiting for
    /// the hold to end.
    /// </summary>
    protected override void Disabled() => StopExplaining();

    private void Explain()
    {
        if (shown is null)
            return;
        explains = true;
        TooltipWidget.Show(
            HudStyles.WithTitle(UiGameHudShortTooltip.GetShortDesc(shown)),
            new(.5f, 0),
            new(.5f, 1),
            Vector2.Zero,
            button.rectangle
        );
    }

    private void StopExplaining()
    {
        // MakeInvisible names no card, so without this check a card could hide a tooltip that
        // something else opened.
        if (!explains)
            return;
        explains = false;
        TooltipWidget.MakeInvisible();
    }
}
