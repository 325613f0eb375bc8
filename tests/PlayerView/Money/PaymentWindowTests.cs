/*
 * Opens, changes and closes the payment window twice in a row, with game time moved on by the
 * stage. Loader hands the selector one view straight away, and Price serves as both the payment
 * and its view content, so the test can change the amount and count the releases. View, selector
 * and price outlive a round, so the second round meets whatever the first one left behind.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money.Payments;
using Viruzurive.PlayerView.Money.Payments;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.Money;

public sealed class PaymentWindowTests
{
    /// <summary>
    /// The price may change while the window is open, and there are several ways to close it. The caller must be told exactly once.
    /// </summary>
    [Fact]
    public void The_window_follows_the_price_and_tells_that_nobody_wants_to_pay()
    {
        using WindowStage game = new();
        InGamePaymentView view = game.Make<InGamePaymentView>("Metagame/UI/Dialogs/BuyDialog");
        InGamePaymentMethodSelector selector = new(new Loader(view), new InGamePaymentMethodsProvider());
        Price price = new();
        for (int i = 0; i < 2; i++)
        {
            int answers = 0;
            selector.SelectMethodFor(price, method =>
            {
                // Counted afresh in each round, so a second report for the same opening makes it 2
                // and fails the final check.
                answers++;
                Assert.Null(method);
                // Hides the window from inside the report, which must not lead to another report.
                selector.Hide();
            });
            game.Run(.4f);
            // The first round opens at 25 and shows the amount. The second opens at the 0 left by
            // Set and shows the free label from the start.
            Assert.Equal(
                (price.currencyAmount > 0, price.currencyAmount == 0),
                (view.amount.sceneObject.active, view.freeLabel.sceneObject.active)
            );
            price.Set(0);
            Assert.True(view.freeLabel.sceneObject.active);
            // No time passes between the two presses, so the second one meets a window that has
            // just been told to close.
            game.Stage.Press(Key.Escape);
            game.Stage.Press(Key.Escape);
            game.Run(.4f);
            Assert.Equal((State.Closed, 1, i + 1), (view.state, answers, price.releases));
        }
    }

    private sealed class Loader(IInGamePaymentView view) : IInGamePaymentViewLoader
    {
        public void LoadView(Action<IInGamePaymentView?> loadedCallback) => loadedCallback(view);
    }

    private sealed class Price : IInGamePayment, IInGamePaymentViewContent
    {
        public event PaymentInfoChangedDelegate? OnPaymentChanged;

        public int releases { get; private set; }
        public int currencyAmount { get; private set; } = 25;
        public string currency => "gold";
        public Viruzurive.Player.Money.IBill bill => new Viruzurive.Player.Money.UniversalBill();
        public bool hasViewContent => true;
        public Viruzurive.Player.Ads.Placement adsPlacement => default;
        public IInGamePaymentViewContent viewContent => this;
        public string paymentDescription => "?";
        public Sprite? currencyIcon => null;
        public bool adsMethodSupported => false;
        public bool dynamicMessageText => false;

        public void Set(int amount)
        {
            // The amount is changed before the event is raised, because handlers read it from
            // here.
            currencyAmount = amount;
            OnPaymentChanged?.Invoke();
        }

        public bool SupportMethod(InGamePaymentMethodType type) => true;

        public void Release() => releases++;
    }
}
