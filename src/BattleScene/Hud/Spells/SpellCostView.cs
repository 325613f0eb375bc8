using System.Globalization;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>Shows what a spell costs of one element. It is hidden for elements that the spell doesn't need.</summary>
/// <param name="Whole">The element's sign with the number.</param>
/// <param name="Activation">Flashes when the spell is cast and has asked most of this element.</param>
public sealed record SpellCostView(SceneObject Whole, Label Text, SceneObject? Activation = null)
{
    private static readonly Vector4 payable = new(1, .96f, .88f, 1),
        missing = new(1, .55f, .48f, 1);

    public int cost { get; private set; }

    public void Show(int cost)
    {
        this.cost = cost;
        Whole.active = cost > 0;
        string number = cost.ToString("00", CultureInfo.InvariantCulture);
        // A cost below 10 has an invisible zero in front of it, which only keeps the digit in its place.
        Text.text = cost < 10 ? $"<color=#00000000>{number[..1]}</color>{number[1..]}" : number;
    }

    public void Compare(int held) => Text.color = held < cost ? missing : payable;
}
