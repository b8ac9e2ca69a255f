/*
 * Sends GET and POST requests to JSON services and hands the request object back while a task on
 * this component waits for the answer. Most methods go through Send, which initialises the
 * request, starts it and lets Run call its OnRsp or OnRspSilent once the operation is over.
 * PostRetry uses RunRetry instead, which may start the same request several times. The methods
 * ending in 2 go through Send2, which builds the web request itself and has the answer read into a
 * typed object. State and callbacks live in the request objects, so several can run side by side.
 */
using System.Collections;

/// <summary>Talks JSON with a web service. The request comes back at once: wait for it in a task, or add callbacks.</summary>
public class VaelStdWebService : EngineComponent
{
    public VaelStdWebServiceRequest Post(string url, JsonNode? jsonReq, int timeout = 5) => Post<VaelStdWebServiceRequest>(url, jsonReq, timeout);

    /// <summary>Asks again after network and HTTP errors.</summary>
    /// <param name="tryWaitSeconds">Real seconds before each further try.</param>
    public VaelStdWebServiceRequest PostRetry(string url, JsonNode? jsonReq, int timeout = 5, int tryCount = 3, float tryWaitSeconds = 0) =>
        PostRetry<VaelStdWebServiceRequest>(url, jsonReq, timeout, tryCount, tryWaitSeconds);

    /// <inheritdoc cref="PostRetry(string, JsonNode, int, int, float)"/>
    public T PostRetry<T>(string url, JsonNode? jsonReq, int timeout = 5, int tryCount = 3, float tryWaitSeconds = 0) where T : VaelStdWebServiceRequest, new()
    {
        var request = new T();
        // tryCount counts further tries: with 3, a server that keeps failing is asked four times
        // before the request ends in Error.
        request.Init(url, true, jsonReq, timeout, tryCount, tryWaitSeconds);
        StartTask(RunRetry(request));
        return request;
    }

    /// <summary>Leaves the answer out of the log.</summary>
    public VaelStdWebServiceRequest PostSilent(string url, JsonNode? jsonReq, int timeout = 5) =>
        Send(new VaelStdWebServiceRequest(), url, true, jsonReq, timeout, r => r.OnRspSilent());

    /// <summary>
    /// Handled silently, unlike Get&lt;T&gt;: the answer's text stays out of the log, and
    /// rspCodeApp is read from a failure too, where OnRsp leaves it at -1.
    /// </summary>
    public VaelStdWebServiceRequest Get(string url, int timeout = 5) =>
        Send(new VaelStdWebServiceRequest(), url, false, null, timeout, r => r.OnRspSilent());

    public T Post<T>(string url, JsonNode? jsonReq, int timeout = 5) where T : VaelStdWebServiceRequest, new() =>
        Send(new T(), url, true, jsonReq, timeout, r => r.OnRsp());

    public T Get<T>(string url, int timeout = 5) where T : VaelStdWebServiceRequest, new() =>
        Send(new T(), url, false, null, timeout, r => r.OnRsp());

    /// <param name="req">Its fields become the body.</param>
    /// <param name="rspType">What the answer is read into.</param>
    public VaelStdWebServiceRequest2 Post2(string url, object? req, Type rspType, int timeout = 5) =>
        Send2(new VaelStdWebServiceRequest2(rspType), url, true, req, timeout);

    public VaelStdWebServiceRequest2 Get2(string url, Type rspType, int timeout = 5) =>
        Send2(new VaelStdWebServiceRequest2(rspType), url, false, null, timeout);

    public T Post2<T>(string url, object? req, int timeout = 5) where T : VaelStdWebServiceRequest2, new() => Send2(new T(), url, true, req, timeout);

    public T Get2<T>(string url, int timeout = 5) where T : VaelStdWebServiceRequest2, new() => Send2(new T(), url, false, null, timeout);

    private static IEnumerator Run(EngineWebRequestOperation sending, Action onDone)
    {
        yield return sending;
        onDone();
    }

    private static IEnumerator RunRetry(VaelStdWebServiceRequest request)
    {
        yield return request.Start();
        // Each call either settles the request and ends the loop, or takes one try off and asks
        // for another start.
        while (request.OnRspNetworkErrorRetry())
        {
            if (request.tryWaitSeconds > 0)
                yield return new WaitRealSeconds(request.tryWaitSeconds);
            // GiveUp during the pause has already told the callbacks; another Start would set the
            // ended request back to Waiting.
            if (request.giveUp)
                yield break;
            yield return request.Start();
        }
    }

    private T Send<T>(T request, string url, bool postOrGet, JsonNode? body, int timeout, Action<T> onDone) where T : VaelStdWebServiceRequest
    {
        // Init comes first because Start builds the web request from the values stored here.
        request.Init(url, postOrGet, body, timeout);
        StartTask(Run(request.Start(), () => onDone(request)));
        return request;
    }

    private T Send2<T>(T request, string url, bool postOrGet, object? body, int timeout) where T : VaelStdWebServiceRequest2
    {
        var sent = postOrGet
            ? VaelStdWebServiceHelper.CreateRequestPost(url, JsonMapper.Write(body), timeout)
            : VaelStdWebServiceHelper.CreateRequestGet(url, timeout);
        // Init sets Waiting before the request goes out; GiveUp ignores a request in any other
        // state.
        request.Init(sent, url);
        StartTask(Run(sent.Send(), request.OnRsp));
        return request;
    }
}
