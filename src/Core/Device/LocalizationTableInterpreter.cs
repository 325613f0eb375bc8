/*
 * Looks keys up in a text table; a missing or empty text gives back the key.
 */
using Viruzurive.Common.Texts;

namespace Viruzurive.Core.Device;

public sealed class LocalizationTableInterpreter(ITextTable texts) : ObjectUnderProfiler, IInterpreter
{
    public string Translate(string key) => texts.Find(key) is { Length: > 0 } text ? text : key;
}
