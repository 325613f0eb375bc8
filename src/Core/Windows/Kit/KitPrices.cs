using System.Globalization;
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>The purse from which the windows' offers are paid. The manager of all windows knows it.</summary>
public interface IPayer
{
    event Action OnPurseChanged;

    bool CanPay(string currency, int amount);
}

public static class KitPrices
{
    /// <summary>
    /// Writes a price, whose number is red for as long as the player can't pay it. When the label's text comes from a key, the price
    /// replaces "{PRICE}" in it.
    /// </summary>
    /// <param name="picture">The currency's number among the pictures in texts; none where its picture stands before the label.</param>
    /// <param name="button">
    /// The button with which the player pays. When it is given, it looks off for as long as he can't pay the price.
    /// </param>
    public static void ShowPrice(this Label label, string currency, int amount, int? picture = null, Button? button = null) =>
        label.Tag().Show(currency, amount, picture, button);

    /// <summary>Writes a text in place of a price, for something that costs nothing now.</summary>
    public static void ShowInPlaceOfPrice(this Label label, string text)
    {
        label.Tag().Forget();
        label.text = text;
    }

    private static PriceTag Tag(this Label label) => label.Find<PriceTag>() ?? label.sceneObject.Add<PriceTag>();
}

/// <summary>Keeps the price on its label true while the purse changes.</summary>
public sealed class PriceTag : ComponentUnderProfiler
{
    private const string Lacking = "#B3261E",
        LackingOnDark = "#FF927C";

    private string? currency;
    private int amount;
    private int? picture;
    private Button? button;
    private TextStyle? payable;

    private IPayer? Payer => UIManager.Existing(world)?.payer;

    public void Show(string currency, int amount, int? picture, Button? button)
    {
        (this.currency, this.amount, this.picture, this.button) = (currency, amount, picture, button);
        Write();
    }

    public void Forget()
    {
        currency = null;
        ShowOnButton(lacks: false);
    }

    protected override void Created()
    {
        if (Payer is { } payer)
            Listen(() => payer.OnPurseChanged += Write, () => payer.OnPurseChanged -= Write);
    }

    private void Write()
    {
        if (currency is null)
            return;
        string price = amount.ToString(CultureInfo.InvariantCulture);
        bool lacks = Payer?.CanPay(currency, amount) == false;
        ShowOnButton(lacks);
        if (lacks)
            price = $"<color={(Get<Label>().style.Colour.Green > 128 ? LackingOnDark : Lacking)}>{price}</color>";
        if (picture is { } number)
            price = string.Create(CultureInfo.InvariantCulture, $"<sprite=\"currencies\" index={number}>\u00a0{price}");
        if (Find<LocalizedText>() is { key.Length: > 0 } translated)
            translated.SetParameter("PRICE", price);
        else
            Get<Label>().text = price;
    }

    private void ShowOnButton(bool lacks)
    {
        if (button is null)
            return;
        button.ShowTooDear(lacks);
        payable ??= Get<Label>().style;
        Get<Label>().style = lacks ? TextStyles.OffButton : payable;
    }
}
