/*
 * Builds GET and POST requests with their timeout set; sending is left to the caller.
 */
using System.Text;

/// <summary>Makes the web requests of JSON services.</summary>
public static class VaelStdWebServiceHelper
{
    public static EngineWebRequest CreateRequestPost(string url, JsonNode? dataReq, int timeout)
    {
        // A null body goes out as the JSON text null, not as an empty body.
        var request = EngineWebRequest.Post(url, Encoding.UTF8.GetBytes(dataReq?.ToString() ?? "null"), "application/json");
        request.timeout = timeout;
        return request;
    }

    public static EngineWebRequest CreateRequestGet(string url, int timeout) => new(url) { timeout = timeout };
}
