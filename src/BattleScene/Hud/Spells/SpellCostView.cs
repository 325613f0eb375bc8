using System.Globalization;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>Shows what a spell costs of one element. An element that it doesn't need has a small, dim sign without a number.</summary>
/// <param name="Activation">Flashes when the spell is cast and has asked most of this element.</param>
public sealed record SpellCostView(Image Sign, Label Text, SceneObject? Activation = null)
{
    private const float SignSize = 15,
        FreeSignSize = 6;

    private static readonly Vector4 payable = new(1, .96f, .88f, 1),
        missing = new(1, .55f, .48f, 1);

    public int cost { get; private set; }

    public void Show(int cost)
    {
        this.cost = cost;
        Text.sceneObject.active = cost > 0;
        Sign.rectangle.sizeDelta = new(cost > 0 ? SignSize : FreeSignSize);
        Sign.alpha = cost > 0 ? 1 : .4f;
        string number = cost.ToString("00", CultureInfo.InvariantCulture);
        Text.text = cost < 10 ? $"<color=#ffffff80>{number[..1]}</color>{number[1..]}" : number;
    }

    public void Compare(int held) => Text.color = held < cost ? missing : payable;
}
