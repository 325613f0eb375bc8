/*
 * Shows the review form and passes typing and sending on as events that carry the text. It keeps
 * no rules of its own: the limit, the remaining count and the state of the send button are all set
 * from outside, in answer to those events.
 */
using System.Globalization;
using Viruzurive.Common.Texts;

namespace Viruzurive.PlayerView.Rating;

public interface IRateMeReviewView
{
    event Action<string>? OnInputFieldTextChanged;
    event Action<string>? OnSendButtonClicked;

    void Open();
    void Close();
    void SetMessage(string messageLocalizationKey);
    void SetSendButtonActive(bool active);
    void SetLeftSymbols(int symbolsLeft);
    void SetCharactersLimit(int charactersLimit);
    void ResetInputField();
}

public sealed class RateMeReviewView : Widget, IRateMeReviewView
{
    public event Action<string>? OnInputFieldTextChanged;
    public event Action<string>? OnSendButtonClicked;

    public required LocalizedText messageLocalizer { get; init; }
    public required TextField inputField { get; init; }
    public required LocalizedText symbolsLeftParam { get; init; }
    public required Button sendButton { get; init; }

    /// <summary>
    /// Opening waits for WhenFree, and the keyboard goes to the field in the same step, after the
    /// base has opened the window.
    /// </summary>
    public override void Open() =>
        WhenFree(() =>
        {
            base.Open();
            world.keyboard.Give(inputField);
        });

    public void SendButtonClicked() => OnSendButtonClicked?.Invoke(inputField.text);

    public void SetMessage(string messageLocalizationKey) => messageLocalizer.key = messageLocalizationKey;

    /// <summary>
    /// The invariant culture keeps the number's format independent of the device's settings.
    /// </summary>
    public void SetLeftSymbols(int symbolsLeft) =>
        symbolsLeftParam.SetParameter("SYMBOLS_LEFT", symbolsLeft.ToString(CultureInfo.InvariantCulture));

    public void SetCharactersLimit(int charactersLimit) => inputField.characterLimit = charactersLimit;

    public void ResetInputField() => inputField.text = "";

    public void SetSendButtonActive(bool active)
    {
        sendButton.interactable = active;
        // A disabled button carries a text that tells the player why; an enabled one must have it
        // cleared.
        sendButton.offReason = active ? null : new(Localization.Loc("rateme/ID_RATEME_PLACEHOLDER"), "");
    }

    protected override void Created()
    {
        base.Created();
        // The event is read at each change, so subscribers that come after creation are reached
        // too.
        inputField.changed = text => OnInputFieldTextChanged?.Invoke(text);
    }
}
