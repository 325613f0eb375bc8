using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Viruzurive.Player.Online;

/// <summary>Reads what a server has sent, which may be anything. Members that it leaves out are empty, and those that nobody knows are no fault.</summary>
public static class ServerAnswer
{
    public static bool TryRead<T>(string json, [NotNullWhen(true)] out T? answer) where T : class => TryRead(json, out answer, out _);

    public static bool TryRead<T>(string json, [NotNullWhen(true)] out T? answer, out string fault) where T : class
    {
        try
        {
            answer = JsonSerializer.Deserialize<T>(json);
            fault = answer is null ? "It says nothing." : "";
        }
        catch (JsonException wrong)
        {
            answer = null;
            fault = wrong.Message;
        }
        return answer is not null;
    }
}
