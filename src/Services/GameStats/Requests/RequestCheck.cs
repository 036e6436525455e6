/*
 * Tests the content of a request when it is a LogRequestData and reports the first field that
 * fails; other content passes untested.
 */
using System.Text.RegularExpressions;

namespace Vostrel.Core.Stats;

/// <summary>What the server would turn down is not even sent.</summary>
internal static partial class RequestCheck
{
    /// <summary>Says what is wrong, or nothing.</summary>
    public static string? FindFault(IRequest request)
    {
        if (request.GetContent() is not LogRequestData data)
        {
            return null;
        }

        // A missing text counts as empty, which neither pattern accepts, so all three texts are
        // required.
        return !ActionForm().IsMatch(data.Action ?? "") ? $"Action: {data.Action}"
            : !NameForm().IsMatch(data.Item ?? "") ? $"Item: {data.Item}"
            : !NameForm().IsMatch(data.Target ?? "") ? $"Target: {data.Target}"
            : data.Value < 0 ? $"Value: {data.Value} must be greater than 0"
            : data.CurrencyId < 0 ? $"CurrencyId: {data.CurrencyId} must be greater than 0"
            : null;
    }

    /// <summary>
    /// Unlike $, \z refuses a trailing line break. "ab" is too short here but fits NameForm.
    /// </summary>
    [GeneratedRegex(@"^[0-9A-Za-z_@()+,=;!*'%-]{3,250}\z")]
    private static partial Regex ActionForm();

    [GeneratedRegex(@"^[0-9A-Za-z_@()+,=;!*'%-]{1,250}\z")]
    private static partial Regex NameForm();
}
