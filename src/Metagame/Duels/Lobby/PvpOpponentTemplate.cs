/*
 * Builds the widget that presents a PvP opponent: title, mayor's text, a row with the gate picture
 * and the bonus sign, a stake label and two buttons. Build makes the parts in the order in which
 * the window's content receives them, then hands those that change to a PvpOpponentView on the
 * window's top object. The buttons and the close control are connected last, because their
 * handlers are methods of that view.
 */
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Duels.Bonuses;

namespace Viruzurive.Metagame.Duels.Lobby;

internal sealed class PvpOpponentTemplate : ViewTemplate<PvpOpponentView>
{
    /// <summary>
    /// Build numbers the defenders from 1, so three of them become Guard1, Guard2 and Guard3.
    /// </summary>
    private const int Guards = 3;
    private const float Wide = 620,
        GateWide = 350,
        GateHigh = 196;

    public override string path => "Metagame/UI/Widgets/PvpOpponentWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpOpponentWidget", parent, Wide);
        Label town = window.AddTitle(),
            mayor = window.content.AddText(TextStyles.Message, align: new(.5f), wraps: true, name: "Mayor");
        Row gate = window.content.AddRow(16, "Gate").Taking(height: GateHigh);
        gate.alignment = new(.5f);
        Image place = gate.transform.AddDuelPicture("gate", GateWide, GateHigh).Taking(width: GateWide, height: GateHigh);
        Transform places = place.transform.AddPlaces("window/ribbon/theirs", "default/ID_ATTACK_DEFENDERS", 22);
        // The place is larger than the sign by 30 and 24, which leaves room for the caption: the
        // sign is pinned to the top edge, the caption to the bottom one.
        RectTransform bonus = gate.transform.AddPlace("Bonus", DefendersBonusSigns.Size + 30, DefendersBonusSigns.Size + 24);
        // Repeats the size of the place as a layout item, so both must be changed together.
        bonus.sceneObject.Add(new LayoutItem { width = DefendersBonusSigns.Size + 30, height = DefendersBonusSigns.Size + 24 });
        bonus.sceneObject.Add<TouchArea>();
        DefendersBonusSign sign = bonus.AddBonusSign();
        sign.sceneObject.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(DefendersBonusSigns.Size));
        bonus.AddText(TextStyles.Quiet, "pvp/ID_LOBBY_BONUS", new(.5f)).rectangle.Pin(new(.5f, 0), Vector2.Zero, new(116, 18));
        Label stake = window.content.AddText(TextStyles.Label, align: new(.5f), name: "Stake").Taking(height: 26);
        Transform buttons = window.AddButtons().transform;
        Button other = buttons.AddButton(ButtonKind.Second, "pvp/ID_OPPONENT_OTHER"),
            fight = buttons.AddButton(ButtonKind.Main, "pvp/ID_OPPONENT_FIGHT");
        // The view starts hidden, and a tap on the background closes it just as the close control
        // does.
        PvpOpponentView view = window.top.Add(
            new PvpOpponentView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                town = town,
                mayor = mayor,
                guards = [.. Enumerable.Range(1, Guards).Select(i => places.AddDefender($"Guard{i}", stands: true))],
                bonus = bonus.sceneObject.Add(
                    new DefendersBonusIconView
                    {
                        sign = sign,
                        tooltipAlign = new(.5f, 1),
                        tooltipPivot = new(.5f, 0),
                        tooltipOffset = new(0, 6),
                    }
                ),
                stake = stake,
                somebodyElse = other.sceneObject,
            }
        );
        (other.clicked, fight.clicked) = (view.AskForSomebodyElse, view.Fight);
        window.AddClose(view.Close);
        return window.top;
    }
}
